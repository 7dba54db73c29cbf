const PAGE = 'margin: 0; display: grid; place-items: center; background: #E9DFD0';
const FRAME = `width: 390px; height: min(844px, 100vh - 48px); border: 0; border-radius: 32px; background: #fff;
  box-shadow: 0 24px 64px rgb(62 29 11 / 30%)`;

/**
 * The layout is made for a phone held upright. A wider window shows the app in a frame of that size and starts
 * none of its own.
 */
export function showInPhoneFrame(): boolean {
  if (window !== window.top || window.innerWidth <= 600) return false;
  const frame = document.createElement('iframe');
  frame.src = location.href;
  frame.title = document.title;
  frame.style.cssText = FRAME;
  frame.onload = () => frame.focus();
  document.body.style.cssText = PAGE;
  document.body.replaceChildren(frame);
  return true;
}
