import {PlainScreen} from '#/components/PlainScreen';

export const GoalOfferingList = () => <PlainScreen title="Goal offering list" />;
