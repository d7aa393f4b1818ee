/** Plays the sound of a confirmed order once. If it can't be loaded, the app stays silent. */
export function playConfirmation() {
  try {
    const {createAudioPlayer} = require('expo-audio') as typeof import('expo-audio');
    const player = createAudioPlayer(require('../../assets/sounds/confirm.mp3'));
    const subscription = player.addListener('playbackStatusUpdate', ({didJustFinish, playbackState}) => {
      if (!didJustFinish && playbackState !== 'failed') return;
      subscription.remove();
      player.remove();
    });
    player.play();
  } catch {}
}
