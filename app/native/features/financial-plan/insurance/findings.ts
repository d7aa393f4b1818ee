import type {PlanAnswers} from '#/features/planner/records';
import {coverAmount} from '../amounts';
import {EMPLOYER, EXPECTED_COVERAGE, PERSONAL, SINGLE, SPOUSE} from './constants';

export type Finding = {isSuccess: boolean; title: string; description: string};

const good = (title: string, description: string): Finding => ({isSuccess: true, title, description});
const gap = (title: string, description: string): Finding => ({isSuccess: false, title, description});
const family = (hasKids: boolean) => (hasKids ? 'Spouse and kids are' : 'Spouse is');

const COVERAGE_DESCRIPTION = {
  sufficient: (amount: string) =>
    good(`Total health cover: ${amount}`, 'Enough for most medical emergencies'),
  insufficient: (amount: string) =>
    gap(`Current health cover ${amount}`, 'Not enough for major medical costs'),
};
const WHOS_COVERING_DESCRIPTION = {
  sufficient: (hasBoth: boolean) =>
    good(hasBoth ? 'Personal + employer plan' : 'Personal plan', 'Gives you layered, long - term protection'),
  insufficient: gap('Only employer plan', 'Limited cover, lost if you switch jobs'),
};
const WHOS_INCLUDED_DESCRIPTION = {
  sufficient: (hasKids: boolean) => good('Entire family insured', `${family(hasKids)} protected`),
  insufficient: (hasKids: boolean) => gap('Family at risk', `${family(hasKids)} unprotected`),
};

function getFPInsurnceSurveySummary(
  coverage = 0,
  sources: readonly string[] = [],
  insured: readonly string[] = [],
  childCount = 0,
  maritalStatus = '',
) {
  const hasFamily = maritalStatus !== SINGLE;
  const hasKids = childCount > 0;
  if (!coverage || !sources?.length)
    return [
      gap('No active health cover', 'Even minor hospitalisations can cost between ₹50K - ₹2L.'),
      gap('Zero protection', 'Limited cover, lost if you switch jobs.'),
      ...(hasFamily ? [WHOS_INCLUDED_DESCRIPTION.insufficient(hasKids)] : []),
    ];
  const isEnough = coverage >= EXPECTED_COVERAGE;
  const findings = [
    COVERAGE_DESCRIPTION[isEnough ? 'sufficient' : 'insufficient'](coverAmount(coverage)),
    sources.includes(PERSONAL)
      ? WHOS_COVERING_DESCRIPTION.sufficient(sources.includes(EMPLOYER))
      : WHOS_COVERING_DESCRIPTION.insufficient,
  ];
  if (hasFamily && insured?.length)
    findings.push(
      WHOS_INCLUDED_DESCRIPTION[isEnough && insured.includes(SPOUSE) ? 'sufficient' : 'insufficient'](
        hasKids,
      ),
    );
  return findings;
}

/** Undefined if the survey was never completed. A completed one always has a cover, even if it is 0. */
export function verdictOn({healthInsurance, childCount, maritalStatus}: PlanAnswers = {}) {
  if (typeof healthInsurance?.coverage !== 'number') return undefined;
  const {coverage, whos_covering, whos_included} = healthInsurance;
  const findings = getFPInsurnceSurveySummary(
    coverage,
    whos_covering,
    whos_included,
    childCount,
    maritalStatus,
  );
  return {coverage, findings, isSufficient: findings.every(({isSuccess}) => isSuccess)};
}
