import {PlainScreen} from '#/components/PlainScreen';

export const PlanDetails = () => <PlainScreen title="Plan details" />;
