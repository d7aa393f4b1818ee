/*
 * Supplies the sample customer videos and quotes shown with the plans. Media addresses are put
 * together from the configured hosts and a short name, so that name must equal the file's name:
 * 'child' leads to the picture child.png and to the video child.
 */
import {IMAGE_HOST, VIDEO_EMBED_HOST} from '#/services/config';

/** The people and quotes below are invented, and the introductions say so. Unset it only when all are real customers'. */
export const ARE_REVIEWS_SAMPLES = true;

export type VideoReview = {image: string; video: string; description: string};

const video = (name: string, description: string): VideoReview => ({
  image: `${IMAGE_HOST}/assets/reviews/${name}.png`,
  video: `${VIDEO_EMBED_HOST}/${name}`,
  description,
});

export const videoReviews = {
  retirement: video('retirement', 'How Meera is planning for life after work'),
  child: video('child', "How Arjun is saving for his daughter's college"),
  wealth: video('wealth', 'How Farah made investing a monthly habit'),
};

/**
 * The picture's file name is the person's name in lower case and nothing else is altered, so a
 * space or an accent in the name would end up in the path.
 */
const review = (name: string, year: number, text: string) => ({
  image: `${IMAGE_HOST}/assets/customers/${name.toLowerCase()}.png`,
  name,
  since: `Investor since ${year}`,
  review: text,
});

export const ourCustomersReviews = [
  review(
    'Nikhil',
    2016,
    'I used to put off choosing funds. Now the choice is made for me, and I only keep the SIP going.',
  ),
  review('Sunita', 2018, "The whole family's investments are in one place. I always know where we stand."),
  review(
    'Joseph',
    2020,
    'When I needed money, the app showed me which funds to sell and what the tax would be.',
  ),
];

export const expertsVoice = [
  {image: '', description: 'Things to consider while planning for your retirement'},
];
