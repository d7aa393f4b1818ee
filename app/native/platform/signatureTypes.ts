import type {RefObject} from 'react';
import type {View} from 'react-native';

export const INK = {color: '#000000', width: 4};

export type Drawing = {
  /** Shows the strokes upright, on white, and nothing else. */
  view: RefObject<View | null>;
  /** SVG paths. */
  strokes: readonly string[];
  width: number;
  height: number;
};

/** A PNG: where it can be read, and its bytes in Base64. */
export type SavedSignature = {pathName: string; encoded: string};
