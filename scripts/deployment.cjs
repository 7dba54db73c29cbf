// The hosts and keys of a build, for the bundler and for the native projects.
const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const example = require('../deployment.example.json');

const ENVIRONMENTS = ['development', 'staging', 'production'];
const EXAMPLE_VALUE = /\{local\}|^sandbox|^0{8}|\.example$/;
/** The settings for which the example's value may be the real one too. */
const MAY_STAY = /_IDENTIFIER$|BACKEND_HOSTS\.local$|\.(twitter|instagram)NativeUrl$/;

/** The integration platform's services, which may have one address for each property. */
const MAY_DIFFER = /^(ITINERARY|CHECKIN|IDENTITY_VERIFICATION|CAMPAIGN_OFFERS)_API_URL$/;

/** The shared settings with those of one environment over them; the other environments' secrets stay out. */
function settingsFor(deployment, environment) {
  const name = ENVIRONMENTS.find((one) => one === environment.toLowerCase()) ?? 'development';
  const emptied = Object.fromEntries(ENVIRONMENTS.map((one) => [one, {}]));
  return { ...deployment, ...deployment[name], ...emptied };
}

/** The settings that are missing or still the example's, by their dotted paths. */
function unsetIn(settings, model = example, path = '') {
  return Object.keys(model).flatMap((name) => {
    if (!path && ENVIRONMENTS.includes(name)) return [];
    const value = settings?.[name];
    if (typeof value === 'object' && MAY_DIFFER.test(name))
      return unsetIn(value, { SVR: model[name], MCR: model[name] }, `${path}${name}.`);
    if (typeof model[name] === 'object') return unsetIn(value, model[name], `${path}${name}.`);
    const isCopied = value !== '' && value === model[name] && !MAY_STAY.test(path + name);
    return typeof value !== 'string' || isCopied || EXAMPLE_VALUE.test(value) ? [path + name] : [];
  });
}

/** `deployment.json`, or the sandbox's settings when there is none or `SANDBOX=1` asks for them. */
function readDeployment(root = join(__dirname, '..')) {
  const read = (name) => JSON.parse(readFileSync(join(root, name), 'utf8'));
  const isSandbox = process.env.SANDBOX === '1';
  const hasOwn = !isSandbox && existsSync(join(root, 'deployment.json'));
  const settings = settingsFor(hasOwn ? read('deployment.json') : example, read('package.json').environment);
  const unset = isSandbox ? [] : unsetIn(settings);
  const lack = hasOwn
    ? `deployment.json has no real value for ${unset.join(', ')}`
    : 'deployment.json is missing';
  const releaseProblem = unset.length ? `No release: ${lack}. SANDBOX=1 builds for the sandbox.` : null;
  return { settings, releaseProblem, usesSandbox: !hasOwn };
}

module.exports = { readDeployment };
