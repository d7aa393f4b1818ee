import {type RootState, setupStore} from '#/shell/store';
import {bindStore} from '#/state/store';

/** The fields that a test cares about, by slice. All others are as at the app's start. */
export type StateChanges = {[Slice in keyof RootState]?: Partial<RootState[Slice]>};

let personNumber = 0;

/**
 * A new store, which from now on is the one that the app's modules read. It begins with a person of its own, which ends what an
 * earlier test has left running.
 */
export function freshStore(changes: StateChanges = {}) {
  const start: Record<string, object> = setupStore().getState();
  personNumber += 1000;
  const all = {...changes, appState: {personNumber, ...changes.appState}};
  const changed = Object.entries<object>(all).map(([slice, fields]) => [slice, {...start[slice], ...fields}]);
  const store = setupStore(Object.fromEntries(changed));
  bindStore(store);
  return store;
}
