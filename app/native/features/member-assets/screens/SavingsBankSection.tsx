import {PlainScreen} from '#/components/PlainScreen';

export const SavingsBankSection = () => <PlainScreen title="Savings bank section" />;
