/** The investor has looked at the advice without following it yet. */
let shouldShowFeedbackOnBack = false;

export const getFeedbackOptions = () => shouldShowFeedbackOnBack;
export const setFeedbackOptions = (value: boolean) => {
  shouldShowFeedbackOnBack = value;
};
