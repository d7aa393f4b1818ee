import {PlainScreen} from '#/components/PlainScreen';

export const CustomiseExitRecommendation = () => <PlainScreen title="Customise exit recommendation" />;
