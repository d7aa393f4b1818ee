import {FUND_TYPES} from '#/domain/offeringConstants';
import {ONE_CRORE} from './goalConstants';

const defaultLabels = {
  nameLabel: 'Planning for',
  nameInputSuffix: '',
  nameInputPrefix: '',
  namePlaceHolder: 'First Name',
  isSuffix: false,
  isPrefix: false,
  amountLabel: 'Goal amount',
  /** The amount that the field starts with. */
  amountInput: String(ONE_CRORE),
  stepUpLabel: 'I want to achieve this goal in',
  existingSavingLabel: 'Any existing savings towards this goal?',
  existingSavingDescription: 'Growth rate of 8% will be assumed',
};

export type GoalPlannerLabels = typeof defaultLabels;

const named = (nameInputSuffix: string, own?: Partial<GoalPlannerLabels>) => ({
  ...defaultLabels,
  amountInput: '',
  isSuffix: true,
  nameInputSuffix,
  ...own,
});

const forCollege = {namePlaceHolder: "Child's Name", stepUpLabel: 'My child will go to college in'};

const goalPlannerLabels: Record<string, GoalPlannerLabels | undefined> = {
  [FUND_TYPES.FINANCIAL_FREEDOM]: named('Retirement Plan', {stepUpLabel: 'I would like to retire in'}),
  [FUND_TYPES.CROREPATI]: named('Crorepati Plan', {amountInput: String(ONE_CRORE), nameInputPrefix: 'My'}),
  [FUND_TYPES.LIFESTYLE_GOALS]: {
    ...defaultLabels,
    amountInput: '',
    nameLabel: 'Goal Name',
    namePlaceHolder: 'Enter Goal Name',
    isPrefix: true,
    nameInputPrefix: 'My plan for',
  },
  [FUND_TYPES.SPROUTEL]: named('Sproutel', {
    namePlaceHolder: "Child's Name",
    stepUpLabel: 'I want my child to achieve this goal in',
  }),
  [FUND_TYPES.INDIAN_EDUCATION]: named('Child Plan', forCollege),
  [FUND_TYPES.BROOKLING]: named('Brookling', forCollege),
  [FUND_TYPES.OVERSEAS_EDUCATION]: named('Overseas Education', forCollege),
};

const mapGoalPlannerLabels = (template: string) => goalPlannerLabels[template] ?? defaultLabels;

export const getGoalPlannerLabels = (template?: string | null) =>
  template ? mapGoalPlannerLabels(template) : undefined;

/** "Mira's Brookling", "My plan for a car". */
export function renderGoalNameWithPrefixOrSuffix(
  template: string,
  labels: GoalPlannerLabels | undefined,
  name: string,
  withFor = false,
) {
  const {nameInputPrefix, nameInputSuffix} = labels ?? defaultLabels;
  if (template === FUND_TYPES.LIFESTYLE_GOALS) return `${nameInputPrefix} ${name}`;
  return `${withFor ? 'For ' : ''}${name}'s ${nameInputSuffix}`;
}
