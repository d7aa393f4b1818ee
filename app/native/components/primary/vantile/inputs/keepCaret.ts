import type {NativeSyntheticEvent, TextInputChangeEventData} from 'react-native';

/** Phones keep the cursor's place by themselves when a field groups its digits anew. */
export function keepCaret(_: NativeSyntheticEvent<TextInputChangeEventData>) {}
