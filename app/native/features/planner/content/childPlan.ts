import type {ImageSourcePropType} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {BALANCED_V1, GROWTH_V1, MINIMUM_V1, SAFE_V1} from '#/domain/allocation';
import {BROOKLING} from '#/domain/offeringConstants';
import {
  FormType,
  INPUT_FIELDS_BROOKLING,
  RECOMMEDED_PLAN_BANDS,
  type RecommendedBand,
  SCHOLLAR_EXPENSE_TYPE,
  type ScholarExpense,
  ScholarType,
} from '../goalConstants';

const {NAME, DOB, IS_EXISTING_SAVING_EXISTS, EXISTING_SAVING} = INPUT_FIELDS_BROOKLING;
const {BAND_ONE, BAND_TWO, BAND_THREE} = RECOMMEDED_PLAN_BANDS;

export type Field = {
  type: 'text' | 'picker' | 'radio' | 'amount';
  key: string;
  label?: string;
  placeholder?: string;
  suggestMsg?: string;
};
type Form = {title?: string; subtitle?: string; inputFields: Field[]};

export const goalPlansInputConstants: Record<
  typeof BROOKLING,
  Record<(typeof FormType)[keyof typeof FormType], Form>
> = {
  [BROOKLING]: {
    [FormType.CHILD_DETAILS]: {
      title: 'Brookling',
      subtitle: 'Enter your details',
      inputFields: [
        {type: 'text', key: NAME, label: 'Your child’s name', placeholder: 'Enter child’s name'},
        {type: 'picker', key: DOB, label: "Your child's date of birth", placeholder: 'Select a date'},
        {
          type: 'radio',
          key: IS_EXISTING_SAVING_EXISTS,
          label: 'Have you already started investing in this goal?',
        },
      ],
    },
    [FormType.EXISTING_INVESTMENT]: {
      subtitle: 'How much have you already invested for this goal?',
      inputFields: [
        {
          type: 'amount',
          key: EXISTING_SAVING,
          placeholder: 'Enter savings if any',
          suggestMsg:
            'We will use this to calculate how much more you need, after considering the growth of your current savings (assumed at 8%). If you are just starting on this goal, no worries — leave it blank and move to the next step!',
        },
      ],
    },
    [FormType.CUSTOM_GOAL_AMOUNT]: {
      title: '',
      inputFields: [
        {
          type: 'amount',
          key: 'goalAmount',
          placeholder: 'Enter goal amount',
          suggestMsg: 'Minimum target amount ₹10 L',
        },
      ],
    },
  },
};

/** Pictures by a stored plan's name; a goal of the investor's own has none. */
export const WEALTH_DETAILS_ICONS: Record<string, ImageSourcePropType | undefined> = {
  [ScholarType.QUILLAN]: imageAssets.quillan,
  [ScholarType.MARIGO]: imageAssets.marigo,
  [ScholarType.VORELAN]: imageAssets.vorelan,
};

type Line = {type: ScholarExpense; text: string; description?: string};

function card(key: RecommendedBand, scholarType: string, text: string, description: string) {
  const baseCardContent: Line[] = [
    {type: SCHOLLAR_EXPENSE_TYPE.EDUCATION, text, description},
    {type: SCHOLLAR_EXPENSE_TYPE.EXTRA_CURRICULAR_PURSUITS, text: 'Talent/sport pursuit OR seed fund'},
  ];
  return {key, scholarType, icon: WEALTH_DETAILS_ICONS[scholarType], baseCardContent};
}

export type BandCard = ReturnType<typeof card>;

export const preDefinedGoalContent = {
  title: '3 Recommended Goal Options',
  cardContent: [
    card(BAND_ONE, ScholarType.QUILLAN, 'Reputed Indian College', 'Engg & Arts like IIT/NIT/DSE'),
    card(BAND_TWO, ScholarType.MARIGO, 'Premier Indian College', 'Like Ashoka or Medical'),
    card(BAND_THREE, ScholarType.VORELAN, 'College Abroad', 'US/Europe/Aus'),
  ],
};

const college = (title: string, description: string) => ({
  title,
  description,
  /** The inputs whose years label today's cost and the projected one. */
  collegeAccomadation: ['investmentStartDate', 'investmentEndDate'] as const,
});

export const childGoalPlansCollegeInfo = {
  [BAND_ONE]: college(
    'Reputed Indian College',
    'Includes a 4-year course at reputed Indian colleges like IIT/DSE/NIT. Today’s yearly costs including accommodation, ranges 4-6 L depending on the university. Plan for the higher side of 6 L p.a (Rs. 25 L). Further account for inflation.',
  ),
  [BAND_TWO]: college(
    'Premier Indian College',
    'Includes a 3-year course in an elite university like Ashoka, or 5-year medical. Today’s yearly cost including accommodation, ranges 15-18 L, depending on the university. Plan for a higher range of 18 L p.a & 5 years (Rs 90 L). Further account for inflation',
  ),
  [BAND_THREE]: college(
    'College Abroad',
    'Includes a 3-year course in a private university in US/Europe/Aus. Today’s yearly cost including accommodation, ranges $65,000 to $75,000. Plan for the higher side at $72,000 p.a. (Rs.1.8 Cr). Further account for inflation.',
  ),
};

export const GLIDE_PATH_STRATEGY_NAME: Record<string, string | undefined> = {
  [GROWTH_V1]: 'Focus on growth',
  [BALANCED_V1]: 'Balance growth and safety',
  [SAFE_V1]: 'Focus on safety',
  [MINIMUM_V1]: 'Secure goal',
};
