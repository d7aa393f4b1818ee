import {device, record} from './recorder';

export const isReviewOffered = async (): Promise<boolean> => device.reviewAvailable;

/** Asks for a rating; true once the system has taken the request, whatever it then shows. */
export async function askForReview(): Promise<boolean> {
  record('storeReview', 'ask');
  return true;
}
