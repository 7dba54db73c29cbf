// The last rule lets the app fill the window again when a phone that started in landscape is turned upright.
const LOOKS = `
  body { margin: 0; display: grid; place-items: center; background: #E9DFD0; }
  iframe { width: 390px; height: min(844px, 100vh - 48px); border: 0; border-radius: 32px; background: #fff;
    box-shadow: 0 24px 64px rgb(62 29 11 / 30%); }
  @media (max-height: 500px) { iframe { height: 100vh; border-radius: 0; } }
  @media (max-width: 600px) { iframe { width: 100vw; height: 100vh; border-radius: 0; } }`;

/**
 * The layout is made for a phone in portrait. A wider window loads the app in an iframe of that size; the result is
 * then true, and the outer page must not start the app too.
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
