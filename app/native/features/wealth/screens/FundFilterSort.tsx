import {PlainScreen} from '#/components/PlainScreen';

export const FundFilterSort = () => <PlainScreen title="Fund filter sort" />;
