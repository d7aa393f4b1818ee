import {PlainScreen} from '#/components/PlainScreen';

export const FinancialPlannerTab = () => <PlainScreen title="Financial planner tab" />;
