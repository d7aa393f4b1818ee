import {PlainScreen} from '#/components/PlainScreen';

export const GoalPlanningWizard = () => <PlainScreen title="Goal planning wizard" />;
