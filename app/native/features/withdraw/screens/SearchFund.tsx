import {PlainScreen} from '#/components/PlainScreen';

export const SearchFund = () => <PlainScreen title="Search fund" />;
