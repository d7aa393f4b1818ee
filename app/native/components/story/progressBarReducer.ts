export const PROGRESS = 'PROGRESS';

/** How much of a bar is filled, in whole per cent. */
export const progressBarReducer = (
  state: {progress: number},
  {type, payload}: {type: typeof PROGRESS; payload: number},
) => (type === PROGRESS ? {progress: payload} : state);
