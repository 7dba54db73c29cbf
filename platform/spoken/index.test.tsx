/*
 * Pins down which accessibility prop carries the words of an element beside its label, by system
 * and kind of element, and when the words are left out.
 */
import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Platform, Text } from 'react-native';
import { spoken, spokenField } from '.';
import { SpokenText } from './SpokenText';

const LABEL = 'doneButton';
/**
 * Nested on purpose: the text has to be collected from the child element too, giving "TRY AGAIN".
 */
const words = ['TRY ', <Text key="again">AGAIN</Text>];

it.each([
  ['a control', 'ios', spoken, { accessibilityLabel: LABEL, accessibilityValue: { text: 'TRY AGAIN' } }],
  ['a control', 'android', spoken, { accessibilityLabel: LABEL, accessibilityHint: 'TRY AGAIN' }],
  ['a field', 'ios', spokenField, { accessibilityLabel: LABEL, accessibilityHint: 'TRY AGAIN' }],
] as const)(
  'puts the words of %s where the screen reader of %s finds them',
  (_kind, system, speak, props) => {
    jest.replaceProperty(Platform, 'OS', system);
    expect(speak(LABEL, words)).toEqual(props);
  },
);

// "Try again" differs from the words only in case, so nothing is added; without a label the words
// become the label.
it.each([
  ['Try again', 'Try again'],
  [undefined, 'TRY AGAIN'],
])('says the words once where the label is %s', (label, accessibilityLabel) => {
  expect(spoken(label, words)).toEqual({ accessibilityLabel });
});

it.each([
  [true, 'doneButton, TRY AGAIN'],
  [false, 'doneButton'],
])('adds the words to the label of a text only for VoiceOver (running: %s)', async (isRunning, label) => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(isRunning);
  await render(<SpokenText accessibilityLabel={LABEL}>{words}</SpokenText>);
  // The query waits, since the label gains the words only after the promise has resolved.
  expect(await screen.findByLabelText(label)).toHaveTextContent('TRY AGAIN');
});
