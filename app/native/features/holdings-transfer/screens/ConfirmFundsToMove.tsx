import {PlainScreen} from '#/components/PlainScreen';

export const ConfirmFundsToMove = () => <PlainScreen title="Confirm funds to move" />;
