import * as device from '../../../platform/device';
import * as preferences from '../../../platform/preferences';
import { getValueDB } from '../preferences/PrefManager';
import { init } from '../store/StoreHolder';
import { createAppStore } from '../store/store';
import { LOG_TYPE, sendNewRelicLog } from './NewRelicLogger';

const TOKEN = 'abcdef1234';

let posted: jest.SpyInstance;
beforeEach(() => {
  posted = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response('{"requestId":"1"}', { status: 202 }));
  jest.spyOn(console, 'log').mockImplementation();
  init(createAppStore);
});

const attributes = () => JSON.parse(posted.mock.lastCall[1].body)[0].logs[0].attributes;

it('tells what failed, without the secrets of the caller', async () => {
  const error = { message: 'Refused', accessToken: TOKEN, code: 401, stack: 'at x' };
  const headers = { Authorization: `Bearer ${TOKEN}`, SiteCode: 'SVR' };
  const body = { sessionKey: TOKEN, amount: 5 };
  const response = { data: { token: TOKEN } };
  const before = JSON.stringify([error, headers, body, response]);

  const url = `https://example.com/pay?siteId=1&code=${TOKEN}`;
  await sendNewRelicLog(error, 'pay', headers, url, LOG_TYPE.SERVICE_ERROR, body, 'id-1', response);

  expect(posted.mock.lastCall[1].body).not.toContain(TOKEN);
  expect(JSON.parse(posted.mock.lastCall[1].body)[0].common.attributes).toMatchObject({
    logtype: 'Error_Service',
    service: 'pay',
  });
  expect(attributes()).toMatchObject({
    detailedMessage: [{ message: 'Refused', accessToken: '****1234', code: 401 }],
    message: 'Refused',
    description: [''],
    statusCode: 401,
    headers: [{ Authorization: 'Beare...', SiteCode: 'SVR' }],
    bodyParams: [{ sessionKey: '****1234', amount: 5 }],
    responseData: [{ data: { token: '****1234' } }],
    service_endpoint: 'https://example.com/pay?siteId=1&code=****1234',
    transactionId: 'id-1',
    playerId: '0',
    siteCode: 'SVR',
  });
  expect(attributes().detailedMessage[0]).not.toHaveProperty('stack');
  expect(JSON.stringify([error, headers, body, response])).toBe(before);
});

it('sends a text as it is, and a default only for what is not given', async () => {
  await sendNewRelicLog('No such page', 'open', undefined, undefined, '', { newPassword: 'x' });
  expect(attributes()).toMatchObject({
    detailedMessage: ['No such page'],
    message: '',
    headers: [''],
    bodyParams: [null],
    transactionId: 0,
  });
  expect(JSON.parse(posted.mock.lastCall[1].body)[0].common.attributes.logtype).toBe('');
});

it('sends an error that holds itself, without its details', async () => {
  const error: Record<string, unknown> = { message: 'Round' };
  error.cause = error;
  await sendNewRelicLog(error, 'open');
  expect(attributes().detailedMessage).toEqual(['']);
});

it.each<[string, () => void]>([
  ['the log refuses', () => posted.mockResolvedValue(new Response('{"requestId":""}'))],
  ['there is no connection', () => posted.mockRejectedValue(new TypeError('Network request failed'))],
  ['the device does not answer', () => jest.spyOn(device, 'getDevice').mockRejectedValue(new Error())],
])('never fails when %s', async (_case, arrange) => {
  arrange();
  await expect(sendNewRelicLog('x', 'open')).resolves.toBeUndefined();
  expect(console.log).toHaveBeenCalledWith('Log post failed!', expect.anything());
});

it('sends one record when the preference record cannot be read', async () => {
  jest.spyOn(preferences, 'openPreferences').mockImplementation(() => {
    throw new Error('No key');
  });
  expect(getValueDB('homeProperty')).toBe(false);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(posted).toHaveBeenCalledTimes(1);
  expect(attributes()).toMatchObject({ message: 'No key', siteCode: 'SVR' });
});
