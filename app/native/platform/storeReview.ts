import * as StoreReview from 'expo-store-review';

export const isReviewOffered = (): Promise<boolean> => StoreReview.isAvailableAsync();

/** Asks for a rating; true once the system has taken the request, whatever it then shows. */
export async function askForReview(): Promise<boolean> {
  await StoreReview.requestReview();
  return true;
}
