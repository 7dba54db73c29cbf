/** A mouse that moves fewer pixels than this has clicked. */
const CLICK_SLOP = 6;
/** A drag of this many pixels turns a page. */
const PAGE_TURN = 40;
/** Time for the browser's smooth scroll to a page. Not every browser reports its end. */
const GLIDE_TIME = 700;

const glides = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>();

/** The nearest list that scrolls sideways. One with `scrollEnabled={false}` has its overflow hidden. */
function listAround(target: HTMLElement | null): HTMLElement | null {
  if (!target || target.matches('input, textarea')) return null;
  const scrolls =
    target.scrollWidth > target.clientWidth && /auto|scroll/.test(getComputedStyle(target).overflowX);
  return scrolls ? target : listAround(target.parentElement);
}

/** The scroll offsets at which a paged list rests; none for a list that scrolls freely. */
function pageOffsets(list: HTMLElement) {
  const inset = Number.parseFloat(getComputedStyle(list).scrollPaddingLeft) || 0;
  const origin = list.getBoundingClientRect().left + inset - list.scrollLeft;
  return Array.from(list.firstElementChild?.children ?? [])
    .filter((item) => getComputedStyle(item).scrollSnapAlign !== 'none')
    .map((item) => item.getBoundingClientRect().left - origin);
}

/** Glides to the next page in the drag's direction, or back after a short drag; then snapping is on again. */
function settle(list: HTMLElement, distance: number) {
  const gap = (offset: number) => offset - list.scrollLeft;
  const pages = pageOffsets(list).sort((one, other) => Math.abs(gap(one)) - Math.abs(gap(other)));
  const next = Math.abs(distance) >= PAGE_TURN ? pages.find((page) => gap(page) * distance >= 0) : undefined;
  // Not `scrollTo`: React Native Web replaces that with one that takes other options.
  if (pages.length) list.scroll({ left: next ?? pages[0], behavior: 'smooth' });
  glides.set(
    list,
    setTimeout(() => list.style.removeProperty('scroll-snap-type'), GLIDE_TIME),
  );
}

function swallow(event: Event) {
  event.preventDefault();
  event.stopPropagation();
}

function follow(list: HTMLElement, down: PointerEvent) {
  const ended = new AbortController();
  const options = { capture: true, signal: ended.signal };
  const start = list.scrollLeft;
  let distance: number | undefined;

  function move({ clientX }: PointerEvent) {
    if (distance === undefined) {
      if (Math.abs(down.clientX - clientX) < CLICK_SLOP) return;
      clearTimeout(glides.get(list));
      // The browser would snap back after every step.
      list.style.setProperty('scroll-snap-type', 'none');
      list.setPointerCapture(down.pointerId);
      window.addEventListener('click', swallow, options);
    }
    distance = down.clientX - clientX;
    list.scrollLeft = start + distance;
  }

  function release() {
    window.removeEventListener('pointermove', move, options);
    if (distance !== undefined) settle(list, distance);
    // The click of this release is still to come.
    setTimeout(() => ended.abort());
  }

  window.addEventListener('pointermove', move, options);
  window.addEventListener('pointerup', release, options);
  window.addEventListener('pointercancel', release, options);
  // Otherwise the browser selects the card's text or drags its picture.
  window.addEventListener('selectstart', swallow, options);
  window.addEventListener('dragstart', swallow, options);
}

/** From now on the mouse drags every horizontal list as a finger would, without pressing what is under it. */
export function dragLists() {
  const press = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || event.button !== 0) return;
    const list = listAround(event.target as HTMLElement);
    if (list) follow(list, event);
  };
  window.addEventListener('pointerdown', press, { capture: true });
}
