// Reasons to exit a fund: the service's code, the group's heading and the text that "Why?" shows

export const LowScore = 'low_score';
export const NotRecommendedFunds = 'Not Recommended funds';
export const NotRecommendedFundsDetails =
  'These are funds that score lowest in their category ranking. We recommend you exit them completely and redeploy money in our recommended funds for stable growth.';

export const LowConcentration = 'low_concentration';
export const ClutterFromSmallFunds = 'Clutter from small funds';
export const LowConcentrationFundsDetails =
  'These funds comprise less than 2% of total portfolio and adds to portfolio clutter. We recommend you trim these positions and redeploy money into our recommended funds.';

/** The criteria for judging funds. The service uses the same names, but not always the same capitals. */
export const healthDimensionList = [
  {dimension: 'Credit quality', description: 'How credit worthy are your debt funds?'},
  {
    dimension: 'Interest rate sensitivity',
    description: 'How did your debt funds react to interest rate changes?',
  },
  {dimension: 'Performance', description: 'Have your funds been consistent performers?'},
  {
    dimension: 'Fund size',
    description: 'Have you invested in funds that are too small in size within the category?',
  },
  {dimension: 'Protect during market lows', description: 'How did your funds perform in turbulent markets?'},
  {
    dimension: 'Participation in market highs',
    description: 'How did your funds perform during market highs?',
  },
  {dimension: 'Optimisation Potential', description: "How can you optimise your portfolio's potential?"},
  {dimension: 'Portfolio clutter', description: 'Does your portfolio have too many small investments?'},
  {dimension: 'Concentration risk', description: 'Have you invested a large portion in a single fund?'},
] as const;

/** Short labels for the reasons to sell a fund. */
export const reasonLabelsOf = (codes: readonly string[]) =>
  [...new Set(codes)].flatMap(
    code => ({[LowScore]: 'Not Recommended', [LowConcentration]: 'Small Holding'})[code] ?? [],
  );
