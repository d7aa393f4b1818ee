import type {ViewProps} from 'react-native';

type Press = {button: number; clientX: number; currentTarget: HTMLElement};

/** Less than this is a press, not a drag. */
const DRAG = 5;

/** Lets the mouse push a list sideways, as a finger does. */
export const mouseDrag = {
  onMouseDown({button, clientX: start, currentTarget: list}: Press) {
    if (button !== 0) return;
    const from = list.scrollLeft;
    const snaps = getComputedStyle(list).scrollSnapType !== 'none';
    let moved = 0;
    function move({clientX}: MouseEvent) {
      moved = start - clientX;
      if (Math.abs(moved) < DRAG) return;
      // Snapping would hold the list back until the mouse lets go.
      if (snaps) list.style.scrollSnapType = 'none';
      list.scrollLeft = from + moved;
    }
    function end() {
      document.removeEventListener('mousemove', move);
      if (Math.abs(moved) < DRAG) return;
      if (snaps) glideOn(list, moved);
      // The click that ends a drag isn't meant for what lies under the mouse.
      const swallow = (event: Event) => event.stopPropagation();
      list.addEventListener('click', swallow, {capture: true});
      setTimeout(() => list.removeEventListener('click', swallow, {capture: true}));
    }
    document.addEventListener('mousemove', move);
    document.addEventListener('mouseup', end, {once: true});
  },
} as unknown as ViewProps;

/** Moves on to the piece that the drag has begun to show. From there the page snaps again. */
function glideOn(list: HTMLElement, moved: number) {
  const stops = Array.from(
    list.firstElementChild?.children ?? [],
    piece => (piece as HTMLElement).offsetLeft,
  );
  const last = list.scrollWidth - list.clientWidth;
  const left = Math.min(
    (moved > 0
      ? stops.find(stop => stop >= list.scrollLeft)
      : stops.findLast(stop => stop <= list.scrollLeft)) ?? list.scrollLeft,
    last,
  );
  const snapAgain = () => {
    list.style.scrollSnapType = '';
  };
  if (Math.abs(left - list.scrollLeft) < 1) return snapAgain();
  list.addEventListener('scrollend', snapAgain, {once: true});
  // Not `scrollTo`, which the toolkit has replaced by its own.
  list.scroll({left, behavior: 'smooth'});
}
