import {useSyncExternalStore} from 'react';

const root = () => document.getElementById('root') ?? document.documentElement;
let size = {width: 390, height: 844};

/** The same, read once. */
export function columnSize(): {width: number; height: number} {
  if (typeof document === 'undefined') return size;
  const {clientWidth: width, clientHeight: height} = root();
  if (width && height && (width !== size.width || height !== size.height)) size = {width, height};
  return size;
}

const subscribe = (listener: () => void) => {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
};

/** The size of what the app may draw on; it changes with the window. */
export const useColumnSize = (): {width: number; height: number} =>
  useSyncExternalStore(subscribe, columnSize, columnSize);
