/**
 * "open": letters that reach beyond their line are drawn. "closed": Android cuts them off. "inner": a text within another one
 * on Android, where a line height of its own would apply to the whole paragraph.
 */
export type TextFrame = 'open' | 'closed' | 'inner';
