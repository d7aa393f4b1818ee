import type {TextFrame} from './textFrameTypes';

/** What becomes of a text's letters beyond its lines, where this component stands. */
export const useTextFrame = (): TextFrame => 'open';
