/**
 * Fills the empty root element with a waiting note, which stays invisible for its first second. If
 * a script fails to load, the note fetches that address again and shows the message from its JSON,
 * without colour codes. The listener captures because load errors don't bubble. Backslashes are
 * doubled to survive the template literal.
 */
const note = `<div id="root"><pre id="bundling">Bundling the app.
The first time, this takes up to a minute.</pre></div>
<style>
  #bundling { margin: auto; padding: 24px; color: #3E1D0B; font: 17px/1.6 system-ui, sans-serif; text-align: center;
    white-space: pre-wrap; overflow-wrap: anywhere; animation: wait 1s step-end backwards }
  @keyframes wait { from { opacity: 0 } }
</style>
<script>
  // Only the bundle itself tells what is wrong with it.
  addEventListener('error', async ({ target }) => {
    const note = document.querySelector('#bundling');
    if (!note || target.localName !== 'script') return;
    const { message } = await fetch(target.src).then((answer) => answer.json()).catch(() => ({}));
    note.textContent = message?.replace(/\\x1b\\[\\d+m/g, '') ?? 'The app could not be bundled.';
    note.style.cssText = 'font: 13px/1.5 monospace; text-align: left';
  }, true);
</script>`;

/** The bundler's page with a note that stands until the app mounts in its place. */
export const withBundlingNote = (html: string) => html.replace('<div id="root"></div>', note);
