/** When a tab was last pressed, on the high-resolution clock; 0 when no measure is running. */
let triggeredTime = 0;

export const setTriggeredTime = () => {
  try {
    triggeredTime = performance.now();
  } catch (error) {
    console.error(error);
  }
};

export const getTriggeredTime = () => triggeredTime;

const clearTriggeredTime = () => {
  triggeredTime = 0;
};

/** Milliseconds since the press, once: the first page view that asks ends the measure. */
export function getTimeToLoad() {
  try {
    const start = triggeredTime;
    clearTriggeredTime();
    return start === 0 ? null : Math.round(performance.now() - start);
  } catch (error) {
    console.error(error);
    return null;
  }
}
