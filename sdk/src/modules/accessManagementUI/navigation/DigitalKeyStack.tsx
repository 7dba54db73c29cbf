import { createStackNavigator, TransitionPresets } from '@react-navigation/stack';
import { memo } from 'react';
import { useAccessModuleConfig } from '../providers/config';
import { useAccessModuleCopies } from '../providers/copies';
import { BootScreen } from '../screens/BootScreen';
import { EntryScreen } from '../screens/entry/EntryScreen';
import { FirstTimeUserTutorial } from '../screens/FirstTimeUserTutorial';
import { MobileKeyError } from '../screens/MobileKeyError';
import { modalHeaderLayout } from './modalHeaderLayout';
import { ScreenNames } from './ScreenNames';

const Stack = createStackNavigator();

export const DigitalKeyStack = memo(function DigitalKeyStack({ onUnmount }: { onUnmount: () => void }) {
  const { closeHeaderIconSize } = useAccessModuleConfig();
  const { copy } = useAccessModuleCopies();
  // Only the boot screen lies behind, so leaving by the close icon or the back key closes the whole modal.
  const closesModal = { beforeRemove: onUnmount };

  return (
    <Stack.Navigator screenOptions={{ cardStyle: { flex: 1, backgroundColor: '#fff' } }}>
      <Stack.Screen name={ScreenNames.BOOT} component={BootScreen} options={{ headerShown: false }} />
      <Stack.Group
        screenOptions={({ navigation, route }) => {
          const isTutorial = route.name === ScreenNames.SHOW_ME_HOW_SCREEN;
          const title = isTutorial ? copy.showMeHowTitle : copy.digitalKeyTitle;
          return {
            ...modalHeaderLayout({ navigation, title, closeHeaderIconSize }),
            headerMode: 'screen',
            // The host has animated the modal in already. Without a transition the key screen appears at once, and
            // stops trying doors as soon as it is closed.
            ...(isTutorial
              ? TransitionPresets.ModalSlideFromBottomIOS
              : { animation: 'none', gestureEnabled: false }),
          };
        }}
      >
        <Stack.Screen name={ScreenNames.ENTRY_SCREEN} component={EntryScreen} listeners={closesModal} />
        <Stack.Screen name={ScreenNames.SHOW_ME_HOW_SCREEN} component={FirstTimeUserTutorial} />
        <Stack.Screen
          name={ScreenNames.MOBILE_KEY_ERROR}
          component={MobileKeyError}
          listeners={closesModal}
        />
      </Stack.Group>
    </Stack.Navigator>
  );
});
