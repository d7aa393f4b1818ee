import {useContext} from 'react';
import {unstable_TextAncestorContext as InText, Platform} from 'react-native';

/** Whether a text at this place takes its line's height from the text around it: on Android one of its own would apply to both. */
export const useInheritedLine = (): boolean => useContext(InText) && Platform.OS === 'android';
