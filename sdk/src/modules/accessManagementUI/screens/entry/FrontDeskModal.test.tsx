/*
 * Opens the front desk sheet through the real provider, dials from it and closes it again. Only
 * the link opener is mocked, so the context, the config and the modal work together as in the app.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openURL } from '../../../../../../platform/links';
import { VButton } from '../../../../ui/components';
import { AccessModuleConfigProvider } from '../../providers/config';
import { FrontDeskModal } from './FrontDeskModal';
import { UseEntryScreenProvider, useEntryScreen } from './useEntryScreen';

jest.mock('../../../../../../platform/links');

const Opener = () => <VButton title="Help" onPress={useEntryScreen().openFrontDesk} />;

it('dials the number that it shows, and slides away when cancelled', async () => {
  jest.useFakeTimers();
  // The dialling code chains a catch onto the result, so the mock has to return a promise.
  jest.mocked(openURL).mockResolvedValue();
  await render(
    <AccessModuleConfigProvider config={{ frontDeskNumber: '7025550100' }}>
      <UseEntryScreenProvider>
        <Opener />
        <FrontDeskModal />
      </UseEntryScreenProvider>
    </AccessModuleConfigProvider>,
  );
  await fireEvent.press(screen.getByText('Help'));
  await fireEvent.press(screen.getByText('7025550100'));
  expect(openURL).toHaveBeenCalledWith('tel:7025550100');
  await fireEvent.press(screen.getByText('Cancel'));
  // The sheet leaves with an animation, so the clock has to move on before it is gone.
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Cancel')).toBeNull();
});
