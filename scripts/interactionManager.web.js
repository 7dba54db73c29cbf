// What the stack navigator gets in place of all of React Native: see metro.config.js.
export { InteractionManager } from 'react-native';
