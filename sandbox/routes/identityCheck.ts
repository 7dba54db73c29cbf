import { randomUUID } from 'node:crypto';
import type { Routes, SandboxRequest } from '../frame.ts';
import { escapeHtml } from '../html.ts';
import { webPage } from '../webPage.ts';

/** The prefix of the code for a check that the guest completed without proving anything. */
export const UNPROVEN = 'unproven-';

/** An iframe shares the app's history. Its links must add no entries, or the back button would miss the app's own. */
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

/** The pages of the identity verification service, and the app's URL to which it redirects. */
export const identityCheckRoutes: Routes = {
  'GET /identity-check/oauth/authorize': identityCheck,
  'GET /identity-check/failure': () => webPage('We could not confirm your identity', '', closeHint),
  'GET /idme': ({ query }) =>
    query.code
      ? webPage('Back to the app', '', '<p>One moment, please.</p>')
      : webPage('Nothing was shared', '', closeHint),
};
