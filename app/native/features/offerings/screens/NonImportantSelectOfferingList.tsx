import type {ScreenProps} from '#/state/routes';
import {NewPlanChoice} from '../components/NewPlanChoice';

export const NonImportantSelectOfferingList = ({route}: ScreenProps<'offering_list_non_important_plans'>) => (
  <NewPlanChoice title="Choose a plan to invest in" list="newNonImportantPlanList" params={route.params} />
);
