import {PlainScreen} from '#/components/PlainScreen';

export const PlanIntro = () => <PlainScreen title="Plan intro" />;
