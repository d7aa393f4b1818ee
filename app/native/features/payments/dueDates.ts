import {AUTODEBIT, RECURRING} from '#/domain/investConstants';
import type {PaymentForm} from './paymentForm';

type Form = Partial<PaymentForm>;

/** The instants at which the money moves. */
export type DueDates = {
  /** The first payment. */
  start: string;
  /** The first debit, where a SIP's first instalment is paid by hand before it. */
  next?: string;
};

const isByMandate = (paymentType?: string) => paymentType?.toLowerCase() === AUTODEBIT;

/**
 * When the money moves if the investor pays that way: the way's row shows these dates, and the order uses them. Undefined if
 * the way doesn't fit what was chosen on the last step.
 */
export function dueDatesOf(
  form: Form,
  paymentType: string | undefined,
  isAllPayModeAllowed: boolean,
): DueDates | undefined {
  const {today, sipDate, secondSipDate} = form;
  const wasByMandate = isByMandate(form.initialPaymentType);
  if (!isAllPayModeAllowed && isByMandate(paymentType) !== wasByMandate) return undefined;
  if (isByMandate(paymentType)) {
    const start = wasByMandate || form.instructionType === RECURRING ? sipDate : form.minOneTimeScheduleDate;
    return start ? {start} : undefined;
  }
  if (form.instructionType !== RECURRING) return today ? {start: today} : undefined;
  const start = form.firstSipViaPgDetail?.start_date || today;
  return start && secondSipDate ? {start, next: secondSipDate} : undefined;
}
