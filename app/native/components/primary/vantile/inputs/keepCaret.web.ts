import type {NativeSyntheticEvent, TextInputChangeEventData} from 'react-native';

/** A browser puts the cursor at the end of a field that groups its digits anew: the next digit would land there. */
export function keepCaret({target}: NativeSyntheticEvent<TextInputChangeEventData>) {
  const field = target as unknown as HTMLInputElement;
  const fromEnd = field.value.length - (field.selectionEnd ?? field.value.length);
  queueMicrotask(() => {
    const place = Math.max(field.value.length - fromEnd, 0);
    field.setSelectionRange(place, place);
  });
}
