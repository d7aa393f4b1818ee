import {useContext} from 'react';
import {unstable_TextAncestorContext as InText, Platform} from 'react-native';
import type {TextFrame} from './textFrameTypes';

/** What becomes of a text's letters beyond its lines, where this component stands. */
export function useTextFrame(): TextFrame {
  const isInText = useContext(InText);
  if (Platform.OS !== 'android') return 'open';
  return isInText ? 'inner' : 'closed';
}
