/*
 * Checks that the footer's text follows the status it is given, and that `allLoaded` overrides
 * even a status of `loading`.
 */
import { render, screen } from '@testing-library/react-native';
import { CustomScrollFooter } from './scrollFooters';

it('follows the pull until all is loaded, and then no more', async () => {
  await render(<CustomScrollFooter status="draggingEnough" />);
  expect(screen.getByText('Release to load')).toBeTruthy();
  await screen.rerender(<CustomScrollFooter status="loading" allLoaded />);
  expect(screen.getByText('No more data')).toBeTruthy();
});
