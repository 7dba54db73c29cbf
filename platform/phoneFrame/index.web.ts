// A phone that was held sideways at the start gets its whole window back when it is turned.
const LOOKS = `
  body { margin: 0; display: grid; place-items: center; background: #E9DFD0; }
  iframe { width: 390px; height: min(844px, 100vh - 48px); border: 0; border-radius: 32px; background: #fff;
    box-shadow: 0 24px 64px rgb(62 29 11 / 30%); }
  @media (max-height: 500px) { iframe { height: 100vh; border-radius: 0; } }
  @media (max-width: 600px) { iframe { width: 100vw; height: 100vh; border-radius: 0; } }`;

/**
 * The layout is made for a phone held upright. A wider window shows the app in a frame of that size and starts
 * none of its own.
 */
export function showInPhoneFrame(): boolean {
  if (window !== window.top || window.innerWidth <= 600) return false;
  const frame = document.createElement('iframe');
  frame.src = location.href;
  frame.title = document.title;
  frame.onload = () => frame.focus();
  document.head.appendChild(document.createElement('style')).textContent = LOOKS;
  document.body.replaceChildren(frame);
  return true;
}
