/*
 * Checks what a token renewal may repeat: the GET for the endpoints, but not the POST that carries
 * the refresh token.
 */
import { credentials } from '../credentials';
import { createIdentityClient } from './index';

jest.mock('../credentials');

it('reads the endpoints again after a dead connection, but spends a refresh token once', async () => {
  // One rejection, one answer, then rejections for good, so a repeated POST would appear in the
  // recorded calls.
  const fetch = jest
    .spyOn(globalThis, 'fetch')
    .mockRejectedValue(new Error('Connection reset'))
    .mockRejectedValueOnce(new Error('Connection reset'))
    .mockResolvedValueOnce(new Response('{"token_endpoint":"https://id.example/token"}'));
  await credentials.set('identity', '{"refreshToken":"once"}');
  await expect(createIdentityClient('https://id.example', 'app').renew()).rejects.toThrow('Connection reset');
  expect(fetch.mock.calls.map(([, request]) => request?.method)).toEqual(['GET', 'GET', 'POST']);
});
