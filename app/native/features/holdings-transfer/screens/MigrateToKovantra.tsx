import {PlainScreen} from '#/components/PlainScreen';

export const MigrateToKovantra = () => <PlainScreen title="Migrate to Kovantra" />;
