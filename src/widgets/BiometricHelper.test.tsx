import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import * as biometrics from '../../platform/biometrics';
import * as system from '../../platform/system';
import { biometricPermission, checkAvailabilityBiometrics, showBiometric } from './BiometricHelper';

const none = new Error('No biometry is set up');

it.each([
  ['ios', 'FaceID', 'Face ID', true],
  ['ios', 'Fingerprint', 'Touch ID', true],
  ['android', 'Fingerprint', 'Fingerprint', true],
  ['ios', none, 'Touch ID', false],
  ['android', none, 'Fingerprint', false],
] as const)('names what an %s phone with %p offers', async (name, kind, text, isSupport) => {
  jest.spyOn(system, 'isIOS').mockReturnValue(name === 'ios');
  jest.spyOn(biometrics, 'getBiometryKind').mockImplementation(async () => {
    if (kind instanceof Error) throw kind;
    return kind;
  });
  expect(await checkAvailabilityBiometrics()).toMatchObject({
    isSupport,
    title: `${text} for Solmere`,
    description: `Use your ${text} for faster, easier access to your account.`,
  });
});

it('hands the reason over when the guest is not recognised', async () => {
  const descError = new Error('user_cancel');
  jest.spyOn(biometrics, 'authenticate').mockRejectedValue(descError);
  expect(await showBiometric('Touch ID for Solmere', 'Sign in')).toEqual({ isSuccess: false, descError });
});

it.each(['ios', 'android'])('tells the two answers apart on %s', async (name) => {
  jest.spyOn(system, 'isIOS').mockReturnValue(name === 'ios');
  const enable = jest.fn();
  const doNotEnable = jest.fn();
  await render(biometricPermission('Title', 'Text', <Text>Picture</Text>, enable, doNotEnable));
  await fireEvent.press(screen.getByText('Do Not Enable'));
  expect([enable.mock.calls.length, doNotEnable.mock.calls.length]).toEqual([0, 1]);
  await fireEvent.press(screen.getByText('Enable'));
  expect([enable.mock.calls.length, doNotEnable.mock.calls.length]).toEqual([1, 1]);
});
