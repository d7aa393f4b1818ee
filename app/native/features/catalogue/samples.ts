import {IMAGE_HOST} from '#/services/config';

/** What the demos show in place of a person's or a fund house's picture. */
export const samplePicture = {uri: `${IMAGE_HOST}/houses/sample`};

export const sampleName = 'Meera Raghavan';
