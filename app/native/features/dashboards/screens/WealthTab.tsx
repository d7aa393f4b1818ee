import {PlainScreen} from '#/components/PlainScreen';

export const WealthTab = () => <PlainScreen title="Wealth tab" />;
