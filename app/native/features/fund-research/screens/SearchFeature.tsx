import {PlainScreen} from '#/components/PlainScreen';

export const SearchFeature = () => <PlainScreen title="Search feature" />;
