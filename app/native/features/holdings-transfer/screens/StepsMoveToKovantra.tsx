import {PlainScreen} from '#/components/PlainScreen';

export const StepsMoveToKovantra = () => <PlainScreen title="Steps move to Kovantra" />;
