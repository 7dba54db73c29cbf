import { createStackNavigator } from '@react-navigation/stack';
import { getId } from '../utils/navigation';
import { lazyScreen, type ScreenComponent } from '../widgets/lazyScreen';
import {
  ActivateAccountScreen,
  NativeWebViewModal,
  RewardProgramDetails,
  RewardsActivationScreen,
  RewardsBenefitsScreen,
  ShareWithErrorScreen,
  TermsOfUseScreen,
} from './sharedScreens';
import { stackScreenOptions } from './stackScreenOptions';

const PropertySelectorScreen = lazyScreen(
  () => import('../screens/property/PropertySelectorScreen'),
  'PropertySelectorScreen',
);

const RootStackRoutes = {
  term_of_use: TermsOfUseScreen,
  property_selector: PropertySelectorScreen,
  reward_program_details: RewardProgramDetails,
  activate_account: ActivateAccountScreen,
  rewards_activation: RewardsActivationScreen,
  rewards_benefits: RewardsBenefitsScreen,
  web_view: NativeWebViewModal,
  error_share_with: ShareWithErrorScreen,
};

const Stack = createStackNavigator();

/** The first run: a guest accepts the terms of use and chooses a property. */
export function RootStack({ isTNCAccepted }: { isTNCAccepted: boolean }) {
  const routes = Object.entries(RootStackRoutes).slice(isTNCAccepted ? 1 : 0);
  return (
    <Stack.Navigator screenOptions={{ ...stackScreenOptions, gestureEnabled: false }}>
      {routes.map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component as ScreenComponent} getId={getId} />
      ))}
    </Stack.Navigator>
  );
}
