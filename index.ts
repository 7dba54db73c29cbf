import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import './platform/touchAreas/touchAreas.css';
import { enableMouseDrag } from './platform/mouseDrag';
import { showInPhoneFrame } from './platform/phoneFrame';
import { App } from './src/app/root/App';

AppRegistry.registerComponent('SolmereVelmora', () => App);
// The generated native projects and the browser start the component registered here, under Expo's name "main".
if (!showInPhoneFrame()) {
  registerRootComponent(App);
  enableMouseDrag();
}
