/**
 * An "open" text draws beyond its lines. Android's are "closed": what stands out is cut off. An "inner" one stands there within
 * another text, and the line that it asks for would become that of the whole.
 */
export type TextFrame = 'open' | 'closed' | 'inner';
