import {PlainScreen} from '#/components/PlainScreen';

export const WealthChecklist = () => <PlainScreen title="Wealth checklist" />;
