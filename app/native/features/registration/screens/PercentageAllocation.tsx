import {PlainScreen} from '#/components/PlainScreen';

export const PercentageAllocation = () => <PlainScreen title="Percentage allocation" />;
