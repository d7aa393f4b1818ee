import {type Drawing, INK, type SavedSignature} from './signatureTypes';

const SCALE = 2;

/** A page can't take a picture of itself, so the strokes are drawn once more. */
export async function saveSignature({strokes, width, height}: Drawing): Promise<SavedSignature> {
  const canvas = Object.assign(document.createElement('canvas'), {
    width: width * SCALE,
    height: height * SCALE,
  });
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This browser cannot draw');
  pen.scale(SCALE, SCALE);
  Object.assign(pen, {
    fillStyle: 'white',
    strokeStyle: INK.color,
    lineWidth: INK.width,
    lineCap: 'round',
    lineJoin: 'round',
  });
  pen.fillRect(0, 0, width, height);
  for (const stroke of strokes) pen.stroke(new Path2D(stroke));
  const pathName = canvas.toDataURL('image/png');
  return {pathName, encoded: pathName.slice(pathName.indexOf(',') + 1)};
}
