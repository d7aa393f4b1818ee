import {PlainScreen} from '#/components/PlainScreen';

export const GoalPlanGlidePath = () => <PlainScreen title="Goal plan glide path" />;
