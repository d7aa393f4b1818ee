import {PlainScreen} from '#/components/PlainScreen';

export const RecommendedExit = () => <PlainScreen title="Recommended exit" />;
