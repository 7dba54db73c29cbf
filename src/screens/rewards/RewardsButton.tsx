import { StyleSheet } from 'react-native';
import { PHONE_WIDTH } from '../../../platform/window';
import { Button, type ButtonProps } from '../../widgets/Button';
import { CreditText } from './CreditText';

/** A button whose title is long, and may hold the names of the two rewards. */
export const RewardsButton = ({ title, style, ...button }: ButtonProps & { title: string }) => (
  <Button
    titleTestID={`${button.testID}_text`}
    {...button}
    title={<CreditText text={title} style={PHONE_WIDTH < 360 && styles.narrow} />}
    style={[styles.button, style]}
  />
);

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch' },
  narrow: { fontSize: 12, letterSpacing: 0 },
});
