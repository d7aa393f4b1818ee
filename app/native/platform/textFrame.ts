import {useContext} from 'react';
import {unstable_TextAncestorContext as InText, Platform} from 'react-native';
import type {TextFrame} from './textFrameTypes';

/** How the platform treats letters that reach beyond their line, in a text at this place. */
export function useTextFrame(): TextFrame {
  const isInText = useContext(InText);
  if (Platform.OS !== 'android') return 'open';
  return isInText ? 'inner' : 'closed';
}
