import type { Routes } from './frame.ts';
import { webPage } from './webPage.ts';

const content = `<p>The resort returns to how it began, and the app in this browser forgets its guest and keys.</p>
<button class="first">Begin again</button>
<script>
  document.querySelector('button').onclick = async () => {
    await fetch('/sandbox/reset', { method: 'POST' });
    localStorage.clear();
    sessionStorage.clear();
    location.replace('/');
  };
</script>`;

export const resetPageRoutes: Routes = {
  'GET /sandbox/reset': () => webPage('Reset the sandbox', '', content),
};
