// Any page in the developer's browser can send requests to localhost. The sandbox and the bundler share these checks.
const { isIP } = require('node:net');
const { hostname } = require('node:os');

/**
 * Whether the Host header is a name other than this machine's, which its owner could point here (DNS rebinding). IP
 * addresses cannot be rebound and are allowed: emulators and phones use them.
 * @param {import('node:http').IncomingMessage} request
 */
function isForeignHost({ headers }) {
  const name = (headers.host ?? '').toLowerCase().replace(/:\d+$/, '');
  const own = ['localhost', hostname(), `${hostname()}.local`, process.env.SANDBOX_HOST];
  return !isIP(name.replace(/^\[(.*)\]$/, '$1')) && !own.some((one) => one?.toLowerCase() === name);
}

/**
 * Whether a page of another origin sent the request. Links and redirects are allowed: it can't read those responses.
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
  // Over plain http to a LAN address, a script tag's request doesn't name its origin. This makes the browser block it.
  response.setHeader('cross-origin-resource-policy', 'same-origin');
  const isForeign = isForeignHost(request) || isForeignSite(request);
  if (isForeign) response.writeHead(403).end();
  return isForeign;
}

module.exports = { isForeignHost, isForeignSite, refuseForeign };
