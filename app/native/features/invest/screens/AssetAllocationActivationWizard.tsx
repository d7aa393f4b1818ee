import {PlainScreen} from '#/components/PlainScreen';

export const AssetAllocationActivationWizard = () => (
  <PlainScreen title="Asset allocation activation wizard" />
);
