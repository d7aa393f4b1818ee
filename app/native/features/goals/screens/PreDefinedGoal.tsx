import {PlainScreen} from '#/components/PlainScreen';

export const PreDefinedGoal = () => <PlainScreen title="Pre defined goal" />;
