import { type Routes, redirect } from '../frame.ts';
import { escapeHtml } from '../html.ts';
import { type Invitation, isSameName, resort } from '../resort.ts';
import { webPage } from '../webPage.ts';

/** What can stand in an invited guest's way, by the step at which the service tells of it. */
export const OBSTACLES = {
  link: {
    SHARE_WITH_NOT_FOUND: 'The invitation is unknown',
    SHARE_WITH_LINK_EXPIRED: 'The link has expired',
    SHARE_WITH_MAX_GUESTS: 'The room has three guests already',
    SHARE_WITH_DK_ALREADY_ACTIVATED: 'Another guest holds the shared key',
    SR_VQ_NOPASS: 'The reservation is restricted',
    SHARE_WITH_LATE_CHECKIN: 'The day of check-in is over',
  },
  joining: {
    CHECKED_IN_LATE: 'Joining takes longer',
    NOT_CHECKED_IN: 'The guest joins, but is not checked in',
  },
  key: {
    SHARE_WITH_ALREADY_ACTIVE: 'Another shared key is active',
    PRIMARY_VQ_NOPASS: 'The inviting guest may have no key',
    SHARE_WITH_VQ_NOPASS: 'The invited guest may have no key',
  },
};

/** The app lets an invitation be accepted only under the name that it was sent to. */
function missingAccount(firstName: string, lastName: string) {
  const isKnown = resort.guests.some(
    (guest) => isSameName(guest.firstName, firstName) && isSameName(guest.lastName, lastName),
  );
  return isKnown
    ? ''
    : `<p role="alert"><b>No account has the name ${escapeHtml(`${firstName} ${lastName}`)}.</b> Choose "Create an account"
on the sign-in page and give that name, or invite a guest who has one, such as Mary Major.</p>`;
}

function message({ firstName, lastName, phoneNumber, link, token, obstacle }: Invitation) {
  const choices = Object.entries({
    '': 'Nothing',
    ...OBSTACLES.link,
    ...OBSTACLES.joining,
    ...OBSTACLES.key,
  }).map(([code, text]) => `<option value="${code}" ${code === obstacle ? 'selected' : ''}>${text}</option>`);
  return `<dl><dt>To</dt><dd>${escapeHtml(`${firstName} ${lastName}`)}</dd><dt>Phone</dt><dd>${escapeHtml(phoneNumber)}</dd></dl>
${missingAccount(firstName, lastName)}
<a class="first" href="/?link=${escapeHtml(encodeURIComponent(link ?? ''))}">Open the link</a>
<form method="post"><input type="hidden" name="token" value="${escapeHtml(token ?? '')}">
<label>What stands in the way <select name="obstacle" onchange="form.submit()">${choices.join('')}</select></label></form>`;
}

const HINT = `<p class="hint">Open this page in a private window or another browser: that is the invited guest's phone.
If it blocks the sign-in window, sign in from the app's menu; the invitation goes on from there.</p>`;

/** The text messages that the sharing service would have sent. */
export const invitationsPageRoutes: Routes = {
  'GET /invitations': () => {
    const sent = resort.invitations.filter(({ link }) => link).map(message);
    const none = '<p>None yet. Helen has arrived today and can share her key with Mary Major.</p>';
    return webPage('Sent invitations', '', sent.length ? HINT + sent.reverse().join('') : none);
  },
  'POST /invitations': (request) => {
    const form = request.form();
    const invitation = resort.invitations.find(({ token }) => token === form.get('token'));
    if (invitation) invitation.obstacle = form.get('obstacle') ?? '';
    return redirect('/invitations');
  },
};
