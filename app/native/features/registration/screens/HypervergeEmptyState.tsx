import {PlainScreen} from '#/components/PlainScreen';

export const HypervergeEmptyState = () => <PlainScreen title="Hyperverge empty state" />;
