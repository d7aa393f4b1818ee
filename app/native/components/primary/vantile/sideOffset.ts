import type {ScrollView} from 'react-native';

/** How far a list is pushed to the left right now. A phone knows no better than the list's last report. */
export const sideOffset = (_list: ScrollView | null, reported: number) => reported;
