import type {TextFrame} from './textFrameTypes';

/** How the platform treats letters that reach beyond their line, in a text at this place. */
export const useTextFrame = (): TextFrame => 'open';
