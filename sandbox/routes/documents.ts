/*
 * Serves a viewer page that frames the document named in its url parameter, and property maps
 * drawn as SVG inside HTML, although their address ends in .pdf. The viewer shows a blank page for
 * an address that does not start with http: or https:.
 */
import { page, type Routes } from '../frame.ts';
import { escapeHtml } from '../html.ts';

/**
 * Keyed by the file name without its ending: svr.pdf shows Solmere Velmora. A name that is not
 * listed here appears on the map as it is.
 */
const properties: Record<string, string> = { svr: 'Solmere Velmora', mcr: 'Marivel Castamer' };

/**
 * The property may come straight from the requested address, hence the escaping.
 */
const map = (property: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 480">
  <rect width="360" height="480" fill="#E9DFD0"/>
  <path d="M0 380q90-40 180 0t180 0v100H0z" fill="#9FC3C6"/>
  <g fill="#12343B" font-family="sans-serif" font-size="14" text-anchor="middle">
    <rect x="40" y="110" width="120" height="90" rx="6"/><rect x="200" y="110" width="120" height="90" rx="6"/>
    <rect x="40" y="250" width="280" height="70" rx="6"/>
    <text x="180" y="60" font-size="20">${escapeHtml(property)}</text>
    <g fill="#fff"><text x="100" y="160">Resort</text><text x="260" y="160">Tower</text><text x="180" y="290">Casino</text></g>
  </g>
</svg>`;

/** The reader of documents and the documents themselves. They are pages here: a frame shows those anywhere. */
export const documentRoutes: Routes = {
  'GET /site/viewerng/viewer': ({ query }) =>
    page(`<!doctype html><title>Document</title><style>body{margin:0}iframe{display:block;width:100%;height:100vh;border:0}</style>
      <iframe src="${escapeHtml(/^https?:/.test(query.url) ? query.url : 'about:blank')}"></iframe>`),
  'GET /site/maps/{name}.pdf': ({ params }) =>
    page(
      `<!doctype html><title>Map</title><style>body{margin:0;background:#9FC3C6}svg{display:block}</style>${map(properties[params.name] ?? params.name)}`,
    ),
};
