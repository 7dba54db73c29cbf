/** Lets a mouse drag the horizontal lists. The code loads when the mouse first moves, so the start does not wait. */
export function enableMouseDrag() {
  if (!matchMedia('(any-pointer: fine)').matches) return;
  const load = () =>
    import('./dragLists').then(
      ({ dragLists }) => dragLists(),
      () => {},
    );
  window.addEventListener('pointermove', load, { once: true });
}
