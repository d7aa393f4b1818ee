import type {ScrollView} from 'react-native';

/** How far a list is pushed to the left right now. On a phone only the list's last report tells. */
export const sideOffset = (_list: ScrollView | null, reported: number) => reported;
