import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { useContext } from 'react';
import { type ModalProps, Modal as SystemModal } from 'react-native';

/**
 * React Native's modal covers every screen, also one that a link opens later. This one hides while its own screen is
 * not in front. Outside the navigators it stays until it is closed.
 */
export function Modal(props: ModalProps) {
  const isInScreen = useContext(NavigationContext) !== undefined;
  return isInScreen ? <ScreenModal {...props} /> : <SystemModal {...props} />;
}

const ScreenModal = ({ visible = true, ...props }: ModalProps) => (
  <SystemModal {...props} visible={useIsFocused() && visible} />
);
