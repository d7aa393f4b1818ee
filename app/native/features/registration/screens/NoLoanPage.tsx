import {PlainScreen} from '#/components/PlainScreen';

export const NoLoanPage = () => <PlainScreen title="No loan page" />;
