import {type RootState, setupStore} from '#/shell/store';
import {bindStore} from '#/state/store';

/** The fields that a test cares about, by slice. All others are as at the app's start. */
export type StateChanges = {[Slice in keyof RootState]?: Partial<RootState[Slice]>};

/** A new store, which from now on is the one that the app's modules read. */
export function freshStore(changes: StateChanges = {}) {
  const start: Record<string, object> = setupStore().getState();
  const changed = Object.entries<object>(changes).map(([slice, fields]) => [
    slice,
    {...start[slice], ...fields},
  ]);
  const store = setupStore(Object.fromEntries(changed));
  bindStore(store);
  return store;
}
