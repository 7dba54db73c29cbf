import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Platform } from 'react-native';
import { AlertText } from './AlertText';

const error = <AlertText>{['Enter your ', 'ZIP code']}</AlertText>;

it.each([
  ['ios', ['Enter your ZIP code']],
  ['android', []],
] as const)(
  'an error that appears is announced on iOS only, where its live region is silent (%s)',
  async (system, said) => {
    jest.replaceProperty(Platform, 'OS', system);
    const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReset();
    await render(error);
    await screen.rerender(error);
    expect(announce.mock.calls.map(([words]) => words)).toEqual(said);
    expect(screen.getByRole('alert')).toHaveProp('accessibilityLiveRegion', 'polite');
  },
);
