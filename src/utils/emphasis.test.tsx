/*
 * Renders marked-up texts and checks that the markers give way to the reward names, and which
 * style wins when the caller's word style and the emphasis disagree.
 */
import { render } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { italicizeCreditText, italicizeDollarText } from './emphasis';

it('names both rewards in a text', async () => {
  const text = 'Turn slot points into VADURODOZO, or use your RIVOVIZIVIZ.';
  const { getByTestId } = await render(
    <Text testID="text">{italicizeCreditText(text, 'info', null, null, null)}</Text>,
  );
  expect(getByTestId('text')).toHaveTextContent('Turn slot points into FREECREDIT, or use your COMPDOLLARS.');
  expect(StyleSheet.flatten(getByTestId('italic_credit_card_credit_text_0').props.style)).toMatchObject({
    fontStyle: 'italic',
  });
});

it.each([
  [false, 'italic'],
  [true, 'normal'],
])('lets the word style win only when asked to (%s)', async (isWordStyleLast, fontStyle) => {
  // Conflicts with the italic emphasis on purpose. The later style in the array wins, so the
  // result shows which of the two came last.
  const word = { fontStyle: 'normal' } as const;
  const { getByTestId } = await render(
    <Text>{italicizeDollarText('RIVOVIZIVIZ', 'info', null, null, word, 0, isWordStyleLast)}</Text>,
  );
  expect(StyleSheet.flatten(getByTestId('italic_dolar_0').props.style).fontStyle).toBe(fontStyle);
});
