/*
 * Checks that a field wrapped by `memoField` skips the redraws its sibling causes, yet writes into
 * the newest form when it is typed into.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { memoField } from './memoField';

type Props = { value: string; onChangeText: (text: string) => void; testIDs: { input: string } };

const drawn: string[] = [];
const Field = memoField(({ testIDs, ...input }: Props) => {
  drawn.push(testIDs.input);
  return <TextInput testID={testIDs.input} {...input} />;
});

function Form() {
  const [form, setForm] = useState({ city: '', zip: '' });
  return (['city', 'zip'] as const).map((name) => (
    <Field
      key={name}
      value={form[name]}
      onChangeText={(text) => setForm({ ...form, [name]: text })}
      testIDs={{ input: name }}
    />
  ));
}

it('draws only the field that is typed into, and loses nothing of the other', async () => {
  await render(<Form />);
  // Drops the draws of the first render, so that the list holds those caused by typing.
  drawn.length = 0;

  await fireEvent.changeText(screen.getByTestId('city'), 'Reno');
  await fireEvent.changeText(screen.getByTestId('zip'), '89501');

  expect(drawn).toEqual(['city', 'zip']);
  // The zip field was not redrawn after the city changed; had it called its first handler, that
  // one would have put the empty city back.
  expect(screen.getByTestId('city')).toHaveDisplayValue('Reno');
});
