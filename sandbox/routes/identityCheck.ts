import { randomUUID } from 'node:crypto';
import type { Routes, SandboxRequest } from '../frame.ts';
import { escapeHtml } from '../html.ts';
import { webPage } from '../webPage.ts';

/** Begins the code of a check that the guest went through without proving anything. */
export const UNPROVEN = 'unproven-';

/** A frame shares the app's history, in which the browser's back button has to find the app's own entry. */
const keepOutOfHistory = `<script>
  if (parent !== window)
    for (const link of document.links)
      link.onclick = (event) => { event.preventDefault(); location.replace(link.href) };
</script>`;

/** The guest decides how the check ends. */
function identityCheck({ query }: SandboxRequest) {
  const back = (outcome: Record<string, string>) =>
    escapeHtml(`${query.redirect_uri}?${new URLSearchParams({ ...outcome, state: query.state ?? '' })}`);
  const lead = query.scope?.includes('telecom')
    ? 'We know your telephone number. One look at your document, and you are done.'
    : 'A photo of your document and one of your face, and you are done.';
  return webPage(
    'Confirm your identity',
    '',
    `<p>${lead}</p>
     <a class="first" href="${back({ code: randomUUID() })}">Show my passport</a>
     <a href="${back({ code: UNPROVEN + randomUUID() })}">Show a blurred photo</a>
     <a href="/identity-check/failure">I have no document</a>
     <a href="${back({ error: 'access_denied' })}">Do not share</a>${keepOutOfHistory}`,
  );
}

const closeHint = '<p>Close this page to go back to the app.</p>';

/** The pages of the service that checks who a guest is, and the app's address to which it leads back. */
export const identityCheckRoutes: Routes = {
  'GET /identity-check/oauth/authorize': identityCheck,
  'GET /identity-check/failure': () => webPage('We could not confirm your identity', '', closeHint),
  'GET /idme': ({ query }) =>
    query.code
      ? webPage('Back to the app', '', '<p>One moment, please.</p>')
      : webPage('Nothing was shared', '', closeHint),
};
