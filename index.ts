import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import './platform/touchAreas/touchAreas.css';
import { showInPhoneFrame } from './platform/phoneFrame';
import { App } from './src/app/root/App';

AppRegistry.registerComponent('SolmereVelmora', () => App);
// The generated phone projects and the browser start the component of this call, under a name of their own.
if (!showInPhoneFrame()) registerRootComponent(App);
