import {PlainScreen} from '#/components/PlainScreen';

export const NonImportantSelectOfferingList = () => (
  <PlainScreen title="Non important select offering list" />
);
