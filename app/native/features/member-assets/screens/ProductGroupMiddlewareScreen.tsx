import {PlainScreen} from '#/components/PlainScreen';

export const ProductGroupMiddlewareScreen = () => <PlainScreen title="Product group middleware" />;
