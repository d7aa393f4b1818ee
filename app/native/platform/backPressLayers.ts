type Handler = () => boolean;

/** A sheet lies above every screen, and a cover, as an alert, above every sheet. */
export type Layer = 'screen' | 'sheet' | 'cover';

const handlers: Record<Layer, Handler[]> = {screen: [], sheet: [], cover: []};

export function addHandler(handler: Handler, layer: Layer = 'screen') {
  handlers[layer].push(handler);
  return () => {
    handlers[layer].splice(handlers[layer].indexOf(handler), 1);
  };
}

/** Asks from the top down, within a layer the last one added first, until one answers true. */
export const pressBack = () =>
  [...handlers.screen, ...handlers.sheet, ...handlers.cover].findLast(handler => handler()) !== undefined;
