import {useSyncExternalStore} from 'react';

const root = () => document.getElementById('root') ?? document.documentElement;
let size = {width: 390, height: 844};
let isKnown = false;

/** Asking the page makes it lay itself out, so it is asked only once and after each change of the window. */
function measure() {
  const {clientWidth: width, clientHeight: height} = root();
  if (width && height && (width !== size.width || height !== size.height)) size = {width, height};
  isKnown = width > 0 && height > 0;
}

if (typeof document !== 'undefined') window.addEventListener('resize', measure);

/** The same, read once. */
export function columnSize(): {width: number; height: number} {
  if (!isKnown && typeof document !== 'undefined') measure();
  return size;
}

const subscribe = (listener: () => void) => {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
};

/** The size of what the app may draw on; it changes with the window. */
export const useColumnSize = (): {width: number; height: number} =>
  useSyncExternalStore(subscribe, columnSize, columnSize);

/** A browser enlarges the whole page, and not its texts alone. */
export const textScale = (): number => 1;
export const useTextScale = textScale;
