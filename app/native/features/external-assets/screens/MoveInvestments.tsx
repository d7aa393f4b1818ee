import {PlainScreen} from '#/components/PlainScreen';

export const MoveInvestments = () => <PlainScreen title="Move investments" />;
