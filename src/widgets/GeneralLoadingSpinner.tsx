import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { isIOS } from '../../platform/system';

type Props = Pick<ActivityIndicatorProps, 'size' | 'color' | 'style'>;

export const GeneralLoadingSpinner = ({ size = isIOS() ? 'large' : 36, color = 'black', style }: Props) => (
  <ActivityIndicator size={size} color={color} style={style} />
);
