import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { useContext } from 'react';
import { type ModalProps, Modal as SystemModal } from 'react-native';
import { useLayer } from '../layers';

type Props = ModalProps & {
  /** For a modal that stays `visible` while its content slides away: false as soon as it is closed. */
  isOpen?: boolean;
};

/**
 * React Native's modal covers every screen, also one that a link opens later. This one hides while its own screen is
 * not in front. Outside the navigators it stays until it is closed.
 */
export function Modal(props: Props) {
  const isInScreen = useContext(NavigationContext) !== undefined;
  return isInScreen ? <ScreenModal {...props} /> : <GuardedModal {...props} />;
}

const ScreenModal = ({ visible = true, ...props }: Props) => (
  <GuardedModal {...props} visible={useIsFocused() && visible} />
);

function GuardedModal({ isOpen = true, ...props }: Props) {
  useLayer(isOpen && (props.visible ?? true));
  return <SystemModal {...props} />;
}
