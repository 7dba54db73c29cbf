// Any page in the developer's browser can send requests to localhost. The sandbox and the bundler both ask here.
const { isIP } = require('node:net');
const { hostname } = require('node:os');

/**
 * Whether the request came under a name that is not this machine's: its owner can point it here (DNS rebinding).
 * An IP address is nobody's to point, and emulators and phones use one.
 * @param {import('node:http').IncomingMessage} request
 */
function isForeignHost({ headers }) {
  const name = (headers.host ?? '').toLowerCase().replace(/:\d+$/, '');
  const own = ['localhost', hostname(), `${hostname()}.local`, process.env.SANDBOX_HOST];
  return !isIP(name.replace(/^\[(.*)\]$/, '$1')) && !own.some((one) => one?.toLowerCase() === name);
}

/**
 * Whether a page of another origin sent the request. It may still link or redirect here: it can't read that answer.
 * @param {import('node:http').IncomingMessage} request
 */
function isForeignSite({ method, headers }) {
  if (method === 'GET' && headers['sec-fetch-mode'] === 'navigate') return false;
  const site = headers['sec-fetch-site'];
  if (site) return site !== 'same-origin' && site !== 'none';
  return headers.origin !== undefined && headers.origin !== `http://${headers.host}`;
}

/**
 * Answers 403 to a foreign host or site, and tells whether it did.
 * @param {import('node:http').IncomingMessage} request
 * @param {import('node:http').ServerResponse} response
 */
function refuseForeign(request, response) {
  // Over plain http to a LAN address, a script tag doesn't say where it stands. With this the browser blocks it.
  response.setHeader('cross-origin-resource-policy', 'same-origin');
  const isForeign = isForeignHost(request) || isForeignSite(request);
  if (isForeign) response.writeHead(403).end();
  return isForeign;
}

module.exports = { isForeignHost, isForeignSite, refuseForeign };
