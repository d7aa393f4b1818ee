import {record} from './recorder';

/** Plays the sound of a confirmed order once. If it can't be loaded, the app stays silent. */
export function playConfirmation() {
  record('sound', 'play', 'confirm.mp3');
  // Browsers refuse sounds on pages that nobody has touched yet.
  if (typeof Audio !== 'undefined')
    new Audio(require('../../assets/sounds/confirm.mp3')).play()?.catch(() => {});
}
