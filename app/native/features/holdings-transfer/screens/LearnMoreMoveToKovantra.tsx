import {PlainScreen} from '#/components/PlainScreen';

export const LearnMoreMoveToKovantra = () => <PlainScreen title="Learn more move to Kovantra" />;
