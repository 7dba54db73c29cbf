import manifest from '../../../package.json';
import { GetEnvironmentValueOf } from './environment';

const built = manifest.environment;
afterEach(() => {
  manifest.environment = built;
});

it.each([
  ['Production', 'app_settings', 'prod', 'SVR', 'master', 'master'],
  ['STAGING', 'app_settings', 'prod', 'SVRTST', 'staging', 'staging'],
  ['development', 'app_settings_dev', 'dev', 'SVRTST', 'qa', 'staging'],
  ['somewhere else', 'app_settings_dev', 'dev', 'SVRTST', 'qa', 'staging'],
])('gives the values of the environment %s', (name, ...values) => {
  manifest.environment = name;
  expect([
    GetEnvironmentValueOf('APP_SETTINGS'),
    GetEnvironmentValueOf('PORTAVO_ENV'),
    GetEnvironmentValueOf('HOTEL_CODE_SOLMERE_VELMORA'),
    GetEnvironmentValueOf('CONTENTFUL.SVR.ENVIRONMENT_ID'),
    GetEnvironmentValueOf('CONTENTFUL.MCR.ENVIRONMENT_ID'),
  ]).toEqual(values);
});

it('puts the address of the sandbox in and answers unknown paths with nothing', () => {
  expect(GetEnvironmentValueOf('BASE_AZURE_SOLMERE_API_URL')).toBe('http://localhost:8100/gateway');
  expect(GetEnvironmentValueOf('CONTENTFUL.SVR.NAME')).toBeUndefined();
  expect(GetEnvironmentValueOf('')).toBe('');
});
