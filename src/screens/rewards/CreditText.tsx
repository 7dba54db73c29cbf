import type { TextProps } from 'react-native';
import { SpokenText } from '../../../platform/spoken/SpokenText';
import { italicizeCreditText } from '../../utils/emphasis';

/** A text in which the names of the two rewards may occur. */
export const CreditText = ({ text, ...props }: TextProps & { text: string | null | undefined }) => (
  <SpokenText {...props}>{italicizeCreditText(text, 'REWARDS_SUMMARY', null, null, null)}</SpokenText>
);
