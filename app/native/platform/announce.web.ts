type Speaker = {ariaNotify?: (text: string) => void};

/** Has the screen reader tell a text, after what it is saying now. Some browsers can't do it yet. */
export const announce = (text: string) => (document as Speaker).ariaNotify?.(text);

/** A browser takes a new screen for a part of the same page. */
export const tellsNewScreens = false;
