import { now } from './clock.ts';
import { json, type Routes } from './frame.ts';

/**
 * Shifts the page's `Date` to the sandbox's time; timers are left alone. The shift never changes, so time cannot run
 * backwards for a running app: when the sandbox's clock has jumped, the page reloads instead.
 */
const script = () => `{
  const MachineDate = Date;
  const machineNow = Date.now;
  const shift = ${now()} - machineNow();
  Date.now = () => machineNow() + shift;
  Date = Date.prototype.constructor = new Proxy(MachineDate, {
    construct: (target, values, type) => Reflect.construct(target, values.length ? values : [Date.now()], type),
    apply: () => String(new Date()),
  });

  const compare = async () => {
    if (document.hidden) return;
    const time = await fetch('/sandbox/clock').then((answer) => answer.json()).catch(() => null);
    if (time && Math.abs(time.now - Date.now()) > 60000) location.reload();
  };
  if (window === top) {
    setInterval(compare, 10000);
    document.addEventListener('visibilitychange', compare);
  }
}`;

export const clockRoutes: Routes = {
  'GET /sandbox/clock': () => json({ now: now() }),
  'GET /sandbox/clock.js': () => ({
    status: 200,
    type: 'text/javascript',
    body: script(),
    headers: { 'cache-control': 'no-store' },
  }),
};

/** The page with the sandbox's clock ahead of its own scripts. */
export const withSandboxClock = (html: string) =>
  html.replace('<head>', '<head><script src="/sandbox/clock.js"></script>');
