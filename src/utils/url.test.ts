/*
 * Checks that values put into URL templates come back unchanged when a standard URL parser reads
 * the address, and that endpoints, images and content kinds fall back as expected. The current
 * site supplies `siteCode` and `siteId`, so a store is set up before each test.
 */
import { init } from '../app/store/StoreHolder';
import { type AppStore, createAppStore } from '../app/store/store';
import {
  encodeAddress,
  encoded,
  getAzureEndPoint,
  getImage,
  getSiteSettingsEndPoint,
  getURL,
  isValidHttpURL,
  mapFeaturesUrl,
  type UrlValue,
} from './url';

const atProperty = (siteCode: string) =>
  init((): AppStore => createAppStore({ common: { selectedSettingsAction: { siteCode } } }));

beforeEach(() => atProperty('SVR'));

describe('a value in an address', () => {
  // The same name stands in both halves: the path receives the bare value, the query "value=...".
  // The trailing `last=1` shows whether a value spilled out of its parameter.
  const template = 'https://host/{_value}/end?{_value}&last=1';

  it.each<[string, UrlValue, string]>([
    ['an e-mail with a plus', 'a+b@example.com', 'a+b@example.com'],
    ['signs that end or join values', 'x&admin=1#?/=+', 'x&admin=1#?/=+'],
    ['a percent sign that is no escape', '100%25 of 50%', '100%25 of 50%'],
    ['a surname with "null" in it', 'Manullang', 'Manullang'],
    ['signs that replacements give a meaning', "$& $1 $'", "$& $1 $'"],
    ['a placeholder of its own', '{_siteId}', '{_siteId}'],
    ['letters of other scripts', 'Łódź 東京', 'Łódź 東京'],
    ['half a character pair', 'a\ud83d', 'a\ufffd'],
    ['a number', 0, '0'],
    ['a flag', false, 'false'],
    ['an absent value', undefined, ''],
    ['an empty value', null, ''],
    ['text that its caller has encoded', encoded('a%2Bb%26c'), 'a+b&c'],
    ['text wrongly called encoded', encoded('x&admin=1#/'), 'x&admin=1#/'],
  ])('arrives as it was given: %s', (_name, value, expected) => {
    // The whole URL is encoded again before it is sent, which must not change it.
    const address = encodeAddress(getURL(template, { value }));
    const { pathname, searchParams, hash } = new URL(address);
    // Splitting comes before decoding, so an unescaped slash in the value would show up as an
    // extra segment.
    const segments = pathname.split('/').map(decodeURIComponent);
    expect(segments).toEqual(['', expected, 'end']);
    // The full list is compared, so a smuggled `admin` parameter would fail here.
    expect([...searchParams]).toEqual([
      ['value', expected],
      ['last', '1'],
    ]);
    expect(hash).toBe('');
  });

  // URL parsers resolve "%2e" like a dot, so "." is sent as "%252E". Were ".." resolved, "/../end"
  // would shrink to "/end" and give two parts, not three.
  it.each(['.', '..', '%2e%2E', encoded('%2e.')])('cannot lead up the path: %p', (value) => {
    const { pathname } = new URL(encodeAddress(getURL(template, { value })));
    expect(pathname.split('/')).toHaveLength(3);
  });
});

// A null value leaves its place empty, while a name not passed at all stays as bare text in the
// path and as "filter=" in the query. A passed `siteId` wins over that of the site, and unknown
// names are ignored.
it.each([
  [{ playerId: '123' }, '/api/MCR/guest/123?siteId=2&filter='],
  [{ playerId: null }, '/api/MCR/guest/?siteId=2&filter='],
  [{}, '/api/MCR/guest/playerId?siteId=2&filter='],
  [{ siteId: 1, unknown: 'x' }, '/api/MCR/guest/playerId?siteId=1&filter='],
])('fills a template from %p and the current site', (params, expected) => {
  atProperty('MCR');
  expect(getURL('/api/{_siteCode}/guest/{_playerId}?{_siteId}&{_filter}', params)).toBe(expected);
});

// Only relative paths get the host and are encoded.
it.each([
  ['media/a b.jpg', 'https://assets/media/a%20b.jpg'],
  ['folder/photo.png', 'https://assets/folder/photo.png'],
  ['https://elsewhere.example/photo.jpg', 'https://elsewhere.example/photo.jpg'],
  [null, 'https://assets/'],
])('finds the image %p', (path, expected) => {
  expect(getImage(path, { endPoints: { assets: { host: 'https://assets/' } } })).toBe(expected);
});

it('uses the built-in services once a sign-out has dropped those of the settings', () => {
  const dropped = { endPoints: null };
  expect(getAzureEndPoint(dropped)).toBe(getAzureEndPoint(null));
  expect(getSiteSettingsEndPoint(dropped)).toBe(getSiteSettingsEndPoint(null));
  expect(getImage('a.png', dropped)).toBe(getImage('a.png', null));
});

// A scheme is required, and a percent sign must start a two-digit hex escape.
it.each([
  ['tel:+17025550101', true],
  ['https://host/a%20b', true],
  ['https://host/a b', false],
  ['https://host/50%', false],
  ['host.example', false],
])('tells whether %s is an absolute address', (text, expected) => {
  expect(isValidHttpURL(text)).toBe(expected);
});

// Only the singular "room" has an entry, so "Rooms" gives an empty segment, as null does.
it('knows the kinds of content in any letter case', () => {
  expect(['Restaurant', 'Tidewell Bonus', 'Rooms', null].map(mapFeaturesUrl)).toEqual([
    'dining',
    'tidewell',
    '',
    '',
  ]);
});
