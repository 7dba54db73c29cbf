import { Modal } from 'react-native';
import type { TopLayerComponent } from './types';

export const TopLayer: TopLayerComponent = ({ children }) => <Modal transparent>{children}</Modal>;
