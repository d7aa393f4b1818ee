import {PlainScreen} from '#/components/PlainScreen';

export const OpenInvestAccount = () => <PlainScreen title="Open invest account" />;
