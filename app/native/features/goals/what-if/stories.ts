import {imageAssets} from '#/components/imageAssets';

const slide = (title: string, subTitle = '') => ({title, subTitle});

/** A picture for each slide. */
export const STORIES_CONTENT = {
  howSipCalculated: {
    carouselData: [
      slide('Hello {{name}}', 'Your required SIP weighs your goals and your current financial situation.'),
      slide('Let’s take an example to illustrate'),
      slide(
        'We factor in inflation',
        'What your goals cost today is less than what they will cost when they are due.',
      ),
      slide('And estimate your financial needs', 'That gives the amount that each goal needs on its date.'),
      slide('Next, we identify the gap', 'It is what your present wealth and SIPs will not grow to cover.'),
      slide('Finally, we determine your required SIP'),
    ],
    images: [
      imageAssets.howSipCalculatedStoryOne,
      imageAssets.howSipCalculatedStorytwo,
      imageAssets.howSipCalculatedStoryThree,
      imageAssets.howSipCalculatedStoryFour,
      imageAssets.howSipCalculatedStoryFive,
      imageAssets.howSipCalculatedStorySix,
    ],
  },
};

export const updateFirstCarouselTitle = <Item extends {title: string}>(
  items: readonly Item[],
  title: string,
) => items.map((item, index) => (index ? item : {...item, title}));
