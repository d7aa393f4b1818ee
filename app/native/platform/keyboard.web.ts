/** A page isn't told about the phone's keyboard. */
export const onKeyboardShow = (_listener: (height: number) => void) => () => {};
export const onKeyboardHide = (_listener: () => void) => () => {};

export const dismissKeyboard = () => (document.activeElement as HTMLElement | null)?.blur();
