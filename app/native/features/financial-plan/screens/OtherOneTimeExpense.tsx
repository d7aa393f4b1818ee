import {PlainScreen} from '#/components/PlainScreen';

export const OtherOneTimeExpense = () => <PlainScreen title="Other one time expense" />;
