import { isBookingPage, isSamePage, isWebAddress } from './bookingHost';

const endPoints = {
  shr: 'https://booking.example/ibe/index.aspx?propertyID=1',
  shrBaseUrl: ['https://rooms.example/'],
};

it.each([
  ['https://booking.example/ibe/index.aspx?propertyID=2', true],
  ['https://booking.example/ibe/rooms/7', true],
  ['https://rooms.example/any', true],
  ['http://booking.example/ibe/index.aspx', false],
  ['https://booking.example:444/ibe/index.aspx', false],
  ['https://booking.example/ibe/../blog', false],
  ['https://booking.example.evil.example/ibe/', false],
  ['https://booking.example@evil.example/ibe/', false],
  ['https://evil.example/?to=https://booking.example/ibe/', false],
  ['no address', false],
])('%s belongs to the booking engine: %s', (address, expected) => {
  expect(isBookingPage(address, endPoints)).toBe(expected);
});

it('knows no booking page without addresses of the engine', () => {
  expect(isBookingPage('https://booking.example/ibe/', null)).toBe(false);
});

it.each([
  ['https://app.example/idme?code=1', true],
  ['https://check.example/authorize?redirect_uri=https://app.example/idme', false],
  ['https://app.example/idme-other', false],
])('%s is the page to which the guest is sent back: %s', (address, expected) => {
  expect(isSamePage(address, 'https://app.example/idme')).toBe(expected);
});

it.each([
  ['https://rooms.example', true],
  ['rooms.example', false],
  ['javascript:alert(1)//https://rooms.example', false],
])('%s is the address of a web page: %s', (text, expected) => {
  expect(isWebAddress(text)).toBe(expected);
});
