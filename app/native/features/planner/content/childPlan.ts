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

type Field = {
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
            'These savings count towards the goal, with an assumed growth of 8%. Leave this blank if you have none.',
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

/** By a stored plan's name; a goal of the investor's own has no picture. */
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

export const preDefinedGoalContent = {
  title: '3 Recommended Goal Options',
  cardContent: [
    card(BAND_ONE, ScholarType.QUILLAN, 'Reputed Indian College', 'Engg & Arts like IIT/NIT/DSE'),
    card(BAND_TWO, ScholarType.MARIGO, 'Premier Indian College', 'Like Ashoka or Medical'),
    card(BAND_THREE, ScholarType.VORELAN, 'College Abroad', 'US/Europe/Aus'),
  ],
};

const college = (title: string, costs: string) => ({
  title,
  description: `${costs} Inflation comes on top of that.`,
  /** The inputs whose years label today's cost and the projected one. */
  collegeAccomadation: ['investmentStartDate', 'investmentEndDate'] as const,
});

export const childGoalPlansCollegeInfo = {
  [BAND_ONE]: college(
    'Reputed Indian College',
    'A 4-year course at a reputed Indian college costs ₹4-6 L a year today, including accommodation. We plan with ₹6 L a year, about ₹25 L in all.',
  ),
  [BAND_TWO]: college(
    'Premier Indian College',
    'A 3-year course at an elite university, or a 5-year medical course, costs ₹15-18 L a year today. We plan with ₹18 L a year for 5 years, ₹90 L in all.',
  ),
  [BAND_THREE]: college(
    'College Abroad',
    'A 3-year course at a private university in the US, Europe or Australia costs $65,000 to $75,000 a year today. We plan with $72,000 a year, about ₹1.8 Cr in all.',
  ),
};

export const GLIDE_PATH_STRATEGY_NAME: Record<string, string | undefined> = {
  [GROWTH_V1]: 'Focus on growth',
  [BALANCED_V1]: 'Balance growth and safety',
  [SAFE_V1]: 'Focus on safety',
  [MINIMUM_V1]: 'Secure goal',
};
