import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/app/App';

AppRegistry.registerComponent('SolmereVelmora', () => App);
// The generated phone projects and the browser start the component of this call, under a name of their own.
registerRootComponent(App);
