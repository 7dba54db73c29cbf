import { bookingAddress } from './bookingAddress';

const property = { brandId: 'brandID=7&subchan=MAP', propertyId: '42' };

it.each([
  ['names the channel', 'https://b.example?x=1', {}, 'https://b.example?x=1&subchan=MAP'],
  [
    'leaves a complete address alone',
    'https://b.example?a&brandID=1&propertyID=2&subchan=MAP',
    { property },
    'https://b.example?a&brandID=1&propertyID=2&subchan=MAP',
  ],
  [
    'takes the channel that comes with the brand',
    'https://b.example?x=1',
    { property },
    'https://b.example?x=1&brandID=7&subchan=MAP&propertyID=42',
  ],
  [
    'puts the channel first where the page wants it so',
    'https://b.example?brandID=1',
    { property, isChannelFirst: true },
    'https://b.example?brandID=1&subchan=MAP&brandID=7&subchan=MAP&propertyID=42',
  ],
  [
    'finds the property in any case when asked to',
    'https://b.example?a&brandID=1&propertyid=2',
    { property, ignoresCase: true },
    'https://b.example?a&brandID=1&propertyid=2&subchan=MAP',
  ],
  [
    'finds it in its own writing only otherwise',
    'https://b.example?a&brandID=1&propertyid=2',
    { property },
    'https://b.example?a&brandID=1&propertyid=2&propertyID=42&subchan=MAP',
  ],
  [
    'escapes once what may not stand in an address',
    'https://b.example?name=Summer Night%20Sale',
    { isEscaped: true },
    'https://b.example?name=Summer%20Night%20Sale&subchan=MAP',
  ],
])('%s', (_name, link, options, expected) => {
  expect(bookingAddress(link, options)).toBe(expected);
});
