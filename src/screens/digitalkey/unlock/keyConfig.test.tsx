/*
 * Renders the title with the SDK's own text component, so that escaping and parsing are checked
 * together: the tag and the entity must appear literally.
 */
import { render, screen } from '@testing-library/react-native';
import { VTypography } from '../../../../sdk';
import { getKeyConfig } from './keyConfig';

it('names the room as it is written, also where that looks like markup', async () => {
  const room_number = '<i>12</i> &amp; 14';
  const { copies } = getKeyConfig(undefined, { room_number });
  await render(<VTypography text={copies?.resourceTitle ?? ''} />);
  expect(screen.root).toHaveTextContent(`Room ${room_number}`);
});
