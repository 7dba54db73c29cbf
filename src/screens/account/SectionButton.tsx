import type { StyleProp, TextStyle } from 'react-native';
import { AuthAccountStyles } from '../../styles/AuthAccountStyles';
import { Button, type ButtonProps } from '../../widgets/Button';

const LIVE = {
  frame: AuthAccountStyles.containerMyAccEditButton,
  title: AuthAccountStyles.textMyAccEditButton,
};
const GREY = {
  frame: AuthAccountStyles.containerMyAccEditButtonDisable,
  title: AuthAccountStyles.textMyAccEditButtonDisable,
};

type Props = Omit<ButtonProps, 'kind' | 'look'> & { titleStyle?: StyleProp<TextStyle> };

/** The button at the end of an account section or form. When disabled it is grey, not faded. */
export function SectionButton({ titleStyle, ...button }: Props) {
  const { frame, title } = (button.isDimmed ?? button.disabled) ? GREY : LIVE;
  return <Button {...button} isDimmed={false} look={{ frame, title: [title, titleStyle] }} />;
}
