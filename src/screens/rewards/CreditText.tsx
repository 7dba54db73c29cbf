import type { TextProps } from 'react-native';
import { SpokenText } from '../../../platform/spoken/SpokenText';
import { italicizeCreditText } from '../../utils/emphasis';

/** Text that may contain the markers of the two rewards' names. */
export const CreditText = ({ text, ...props }: TextProps & { text: string | null | undefined }) => (
  <SpokenText {...props}>{italicizeCreditText(text, 'REWARDS_SUMMARY', null, null, null)}</SpokenText>
);
