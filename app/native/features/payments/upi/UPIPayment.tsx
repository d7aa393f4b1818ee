import {useState} from 'react';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {CUSTOM_UPI, PAYMENT_METHOD_UPI, SAVED_UPI} from '#/domain/investConstants';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {type Investment, InvestmentLine} from '../components/InvestmentLine';
import {PaymentFooter} from '../components/PaymentFooter';
import {type PlanProperties, paymentEvents} from '../events';
import {getIsPaymentMethodEnabled, getLastUsedVpa} from '../rules';
import {ADD_NEW_UPI, CustomUPIModal} from './CustomUPIModal';
import {IntentBasedApps, type UpiGroup} from './IntentBasedApps';
import {upiPaymentActions} from './slice';
import {verifyUpiId} from './verification';

const savedGroup = (description: string): UpiGroup => ({
  headerText: 'Saved payment modes',
  actions: [{key: SAVED_UPI, label: 'Pay with UPI', description, testID: 'saved-upi'}],
});

type Props = {
  investorId: string;
  investment: Investment;
  plan: PlanProperties;
  bankAccountNumber?: string;
  showNomineeOtp: boolean;
  isBusy: boolean;
  /** The address is settled: the saved one, or a new one that the service has verified. */
  onPay: (method: typeof SAVED_UPI | typeof PAYMENT_METHOD_UPI) => void;
};

/** The choice of the UPI address that gets the request. */
export function UPIPayment({
  investorId,
  investment,
  plan,
  bankAccountNumber,
  showNomineeOtp,
  isBusy,
  onPay,
}: Props) {
  const dispatch = useAppDispatch();
  const details = useAppSelector(state => state.payment.paymentGatewayDetails);
  const error = useAppSelector(state => state.upiPayment.newUPI.error);
  const saved = getIsPaymentMethodEnabled(details, PAYMENT_METHOD_UPI)
    ? getLastUsedVpa(details.paymentMethodDetails)
    : null;
  const availableApps: UpiGroup[] = saved ? [savedGroup(saved.account), ...CUSTOM_UPI] : CUSTOM_UPI;
  const [selectedKey, setSelectedKey] = useState(saved ? undefined : availableApps[0]?.actions[0]?.key);
  const [open, setOpen] = useState(false);
  // Kept here, as the sheet's content goes when an error page covers the screen.
  const [typed, setTyped] = useState('');
  const sheet = useGuard();

  useOnMount(() => void dispatch(upiPaymentActions.init({...saved, bankAccountNumber})));

  const [updatePayerAddress, isPolling] = useOnePress(async (_, address: string) => {
    paymentEvents.getUpiRequest(plan);
    if (!(await verifyUpiId(investorId, address, sheet.begin()))) return;
    setOpen(false);
    onPay(PAYMENT_METHOD_UPI);
  });

  const clearErrorMsg = () => dispatch(upiPaymentActions.clearErrorMsg());

  function goOn() {
    if (selectedKey === SAVED_UPI) return onPay(SAVED_UPI);
    paymentEvents.addUpi(plan);
    clearErrorMsg();
    setTyped('');
    setOpen(true);
  }

  // Closing the sheet cancels the order, even if the address turns out to be good.
  function dismiss() {
    sheet.cancel();
    setOpen(false);
  }

  return (
    <AppLayout
      screenHeading="Invest"
      title="UPI payment"
      footerSection={
        <PaymentFooter
          hasOtpHint={showNomineeOtp && !!saved}
          label="Continue"
          testID="intent-upi-btn"
          disabled={!selectedKey}
          isLoading={isBusy}
          onPress={goOn}
        />
      }
    >
      <InvestmentLine {...investment} testID="text-upi-payment-investor-name" />
      <IntentBasedApps
        availableApps={availableApps}
        selectedKey={selectedKey}
        intentSelection={setSelectedKey}
      />
      <KvBottomSheet open={open} onDismiss={dismiss} label={ADD_NEW_UPI}>
        <CustomUPIModal
          bankAccountNumber={bankAccountNumber}
          showNomineeOtp={showNomineeOtp}
          error={error}
          isPolling={isPolling}
          typed={typed}
          onType={setTyped}
          clearErrorMsg={clearErrorMsg}
          onPress={updatePayerAddress}
        />
      </KvBottomSheet>
    </AppLayout>
  );
}
