import type { StackNavigationOptions } from '@react-navigation/stack';
import { Colors } from '../styles/Colors';

/** Every screen fills in its own header; until then there is only the way back. */
export const stackScreenOptions: StackNavigationOptions = {
  title: '',
  headerTitleAlign: 'center',
  headerTintColor: Colors.MONOCHROME_1,
  headerBackButtonDisplayMode: 'minimal',
  // Without this a screen grows with its list in the browser, and the header and bottom bars scroll away.
  cardStyle: { flex: 1 },
};
