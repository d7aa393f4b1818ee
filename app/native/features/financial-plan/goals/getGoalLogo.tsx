import {CustomGoal} from '#/components/icons/CustomGoal';
import {EmergencyGoal} from '#/components/icons/EmergencyGoal';
import {HomeGoal} from '#/components/icons/HomeGoal';
import {RetirementGoalIcon} from '#/components/icons/RetirementGoalIcon';
import {ScholarIcon} from '#/components/icons/ScholarIcon';
import {VacationGoal} from '#/components/icons/VacationGoal';

const logos = [
  ['retirement', RetirementGoalIcon],
  ['college', ScholarIcon],
  ['Home', HomeGoal],
  ['Vacation', VacationGoal],
  ['Emergency', EmergencyGoal],
] as const;

export function getGoalLogo(title: string) {
  const Logo = logos.find(([word]) => title.includes(word))?.[1] ?? CustomGoal;
  return <Logo width={15} height={15} />;
}
