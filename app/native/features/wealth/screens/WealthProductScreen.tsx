import {PlainScreen} from '#/components/PlainScreen';

export const WealthProductScreen = () => <PlainScreen title="Wealth product" />;
