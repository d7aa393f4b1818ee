import {getFilteredPickList} from './readers';

/** What the service calls the choice with this label. */
export const codeOf = (kind: string, label?: string) =>
  getFilteredPickList(kind)?.find(item => item.label === label)?.code;

/** For answers that may have come from the service itself: what no list knows goes back as it is. */
export const toCode = (kind: string, label: string) => codeOf(kind, label) ?? label;

/** What the forms call a choice that the service names by its code. */
export const toLabel = (kind: string, code?: string | null) =>
  getFilteredPickList(kind)?.find(item => item.code === code)?.label ?? code ?? '';
