/** Clear of a footer with two buttons. */
export const ABOVE_FOOTER = {offset: 150};
