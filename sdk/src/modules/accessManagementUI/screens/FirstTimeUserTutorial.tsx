/*
 * Shows the host's tutorial steps as a nested stack with one screen each.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { useAccessModuleConfig } from '../providers/config';
import { stepName, TutorialTemplate } from './TutorialTemplate';

const Steps = createStackNavigator();

export function FirstTimeUserTutorial() {
  const { showMeHowSteps = [] } = useAccessModuleConfig();
  // Copied first, because `sort` works in place and the array belongs to the host. Indices 5, 2
  // and 9 are sorted to 2, 5, 9 and become 0, 1, 2.
  const steps = [...showMeHowSteps]
    .sort((one, other) => one.index - other.index)
    .map((step, index) => ({ ...step, index }));
  // A navigator needs at least one screen.
  if (steps.length === 0) return null;
  return (
    <Steps.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
      {steps.map((step) => (
        <Steps.Screen key={step.index} name={stepName(step.index)}>
          {() => <TutorialTemplate {...step} length={steps.length} />}
        </Steps.Screen>
      ))}
    </Steps.Navigator>
  );
}
