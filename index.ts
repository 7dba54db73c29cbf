import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import './platform/touchAreas/touchAreas.css';
import { showInPhoneFrame } from './platform/phoneFrame';
import { App } from './src/app/root/App';

/** In development a browser shows all shared widgets under the address `/#widgets`. */
const isGallery = __DEV__ && globalThis.location?.hash === '#widgets';
const Root = isGallery ? require('./src/screens/gallery/WidgetGallery').WidgetGallery : App;

AppRegistry.registerComponent('SolmereVelmora', () => App);
// The generated phone projects and the browser start the component of this call, under a name of their own.
if (!showInPhoneFrame()) registerRootComponent(Root);
