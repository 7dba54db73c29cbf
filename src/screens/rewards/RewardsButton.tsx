/*
 * Draws a button that stretches across its parent and has its title rendered by CreditText, in
 * smaller type when PHONE_WIDTH is below 360.
 */
import { StyleSheet } from 'react-native';
import { PHONE_WIDTH } from '../../../platform/window';
import { Button, type ButtonProps } from '../../widgets/Button';
import { CreditText } from './CreditText';

type Props = ButtonProps & { title: string; allowFontScaling?: boolean };

/** A button whose title is long, and may hold the names of the two rewards. */
export const RewardsButton = ({ title, allowFontScaling, style, ...button }: Props) => (
  <Button
    titleTestID={`${button.testID}_text`}
    {...button}
    title={
      <CreditText
        text={title}
        allowFontScaling={allowFontScaling}
        style={PHONE_WIDTH < 360 && styles.narrow}
      />
    }
    style={[styles.button, style]}
  />
);

/**
 * `button` stands first in the style array, so a caller's `style` can replace the stretch.
 */
const styles = StyleSheet.create({
  button: { alignSelf: 'stretch' },
  narrow: { fontSize: 12, letterSpacing: 0 },
});
