import {record} from './recorder';

/** Plays the sound of a confirmed order once. A sound that fails to load is not missed. */
export function playConfirmation() {
  record('sound', 'play', 'confirm.mp3');
  // Browsers refuse sounds on pages that nobody has touched yet.
  if (typeof Audio !== 'undefined')
    new Audio(require('../../assets/sounds/confirm.mp3')).play()?.catch(() => {});
}
