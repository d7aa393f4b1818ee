import {PlainScreen} from '#/components/PlainScreen';

export const PlanWealthDetails = () => <PlainScreen title="Plan wealth details" />;
