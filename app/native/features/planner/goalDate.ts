import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';

/** The day on which a plan's goal is due. Investing ends a month before, which for a goal in January is the year before. */
export const goalDate = ({outflows, investment_end_date}: Partial<PlanTrack>) =>
  outflows?.[0]?.date || investment_end_date;
