import {PlainScreen} from '#/components/PlainScreen';

export const KovantraPulse = () => <PlainScreen title="Kovantra pulse" />;
