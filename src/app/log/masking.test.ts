import { maskSecrets } from './masking';

const TOKEN = 'eyJhbGciOi.secret-part.9999';
const MASKED = '****9999';

it.each<[string, unknown, unknown]>([
  ['a record', { accessToken: TOKEN, status: 'ok' }, { accessToken: MASKED, status: 'ok' }],
  [
    'the other spelling',
    { refresh_token: TOKEN, id_token: TOKEN },
    { refresh_token: MASKED, id_token: MASKED },
  ],
  [
    'records in lists in records',
    { data: [{ login: { idToken: TOKEN } }] },
    { data: [{ login: { idToken: MASKED } }] },
  ],
  ['a list of secrets', { paymentKeys: [TOKEN, TOKEN] }, { paymentKeys: [MASKED, MASKED] }],
  [
    'a record of secrets',
    { cardData: { tail: '4111', year: 2031 } },
    { cardData: { tail: '****', year: '****' } },
  ],
  ['a password of any length, wholly', { newPassword: 'Long-enough-2031' }, { newPassword: '****' }],
  ['short secrets, wholly', { password: 'abc', cvv: 123 }, { password: '****', cvv: '****' }],
  [
    'card data and the guest',
    { cardName: 'Jane Doe', expDate: '1231', email: 'jane.doe@example.com', birth_date: '1990-01-01' },
    { cardName: '****', expDate: '****', email: '****', birth_date: '****' },
  ],
  ['a letter', { messageText: 'Dear Ann' }, { messageText: '****' }],
  [
    'JSON text',
    { message: JSON.stringify({ body: JSON.stringify({ sessionKey: TOKEN }) }) },
    { message: JSON.stringify({ body: JSON.stringify({ sessionKey: MASKED }) }) },
  ],
  ['JSON in a sentence', `Answer {"token":"${TOKEN}"} refused`, `Answer {"token":"${MASKED}"} refused`],
  ['JSON that was cut off', `{"a":"b","access_token":"${TOKEN}`, `{"a":"b","access_token":"${MASKED}`],
  [
    'an address',
    `https://example.com/find?siteId=1&code=${TOKEN}&lastName=Lee&email=jane%2Bx%40example.com#id_token=${TOKEN}`,
    `https://example.com/find?siteId=1&code=${MASKED}&lastName=****&email=****#id_token=${MASKED}`,
  ],
  [
    'an address in an address',
    `app://open?link=${encodeURIComponent(`https://example.com/?email=a@example.com&id=5`)}&id=5`,
    `app://open?link=${encodeURIComponent('https://example.com/?email=****&id=5')}&id=5`,
  ],
  [
    'a bare address in an address',
    'a?link=https://example.com/?email=a@example.com',
    'a?link=https://example.com/?email=****',
  ],
  ['a form body', `grant_type=x&client_secret=${TOKEN}`, `grant_type=x&client_secret=${MASKED}`],
  ['a header in a sentence', `sent Bearer ${TOKEN}`, 'sent Bearer ****'],
  [
    'an error',
    Object.assign(new Error('No answer'), { code: 401, token: TOKEN }),
    { message: 'No answer', code: 401, token: MASKED },
  ],
])('hides secrets in %s', (_where, value, expected) => {
  expect(maskSecrets(value)).toEqual(expected);
});

it('keeps what is needed to find a fault', () => {
  const record = {
    statusCode: 404,
    code: 'NOT_FOUND',
    message: 'Room 12 [closed] at 100%',
    siteCode: 'SVR',
    room_name: 'Sea view',
    at: new Date(0),
    none: null,
    list: [1, true],
    url: 'https://example.com/stay/5?playerId=7&q=100%',
  };
  expect(maskSecrets(record)).toEqual({ ...record, at: '1970-01-01T00:00:00.000Z' });
});

it('leaves the record of the caller as it is', () => {
  const record = { message: { accessToken: TOKEN }, keys: [{ token: TOKEN }] };
  maskSecrets(record);
  expect(record).toEqual({ message: { accessToken: TOKEN }, keys: [{ token: TOKEN }] });
});
