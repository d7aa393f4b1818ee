import {PlainScreen} from '#/components/PlainScreen';

export const GoalPlanSummary = () => <PlainScreen title="Goal plan summary" />;
