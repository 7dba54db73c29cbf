it.each([
  ['{local}/access', 'simulatedStack'],
  ['https://keys.example', 'missingStack'],
])('without the vendor’s kit, keys from %s meet the %s', (prod, expected) => {
  jest.isolateModules(() => {
    require('#deployment').ACCESS_SDK.BACKEND_HOSTS.prod = prod;
    const stacks = { ...require('./simulatedStack'), ...require('./missingStack') };
    expect(require('.').SeosAPI).toBe(stacks[expected]);
  });
});
