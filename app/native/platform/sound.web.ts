import {record} from './recorder';

/** Plays the sound of a confirmed order once. A sound that fails to load is not missed. */
export function playConfirmation() {
  record('sound', 'play', 'confirm.mp3');
}
