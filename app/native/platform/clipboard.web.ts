import {record} from './recorder';

/** False when the text could not be copied. */
export async function copyText(text: string): Promise<boolean> {
  record('clipboard', 'copy', text);
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
}
