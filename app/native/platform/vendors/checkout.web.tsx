import {useSyncExternalStore} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {amountWithComma} from '#/domain/amounts';
import {useBackPress} from '../backPress';
import {useFocusTrap} from '../focusTrap';
import {ownOrigin} from '../page';
import {record} from '../recorder';
import type {Checkout, CheckoutOptions} from './vendors';

const PAISE = 100;

type Ending = 'success' | 'failure';
type Question = {options: CheckoutOptions; answer: (ending: Ending) => void};

let question: Question | undefined;
let redraw = () => {};
const show = (next?: Question) => {
  question = next;
  redraw();
};
const subscribe = (listener: () => void) => {
  redraw = listener;
  return () => {
    redraw = () => {};
  };
};

/**
 * The browser has no screens of the vendor's. A sheet asks how they should end, and tells the local service as the vendor
 * would.
 */
export const openCheckout: Checkout = async options => {
  record('checkout', 'open', options);
  const ending = await new Promise<Ending>(answer => show({options, answer}));
  show();
  const order = encodeURIComponent(options.order_id ?? '');
  const told = await fetch(`${ownOrigin}/invest/checkout/${order}/${ending}`, {method: 'POST'});
  if (ending !== 'success' || !told.ok) throw new Error('The checkout has ended without a payment.');
};

/** Draws the checkout while one is open. */
export function CheckoutHost() {
  const open = useSyncExternalStore(subscribe, () => question);
  return open ? <CheckoutSheet {...open} /> : null;
}

function CheckoutSheet({options: {amount = 0, method, recurring}, answer}: Question) {
  const layer = useFocusTrap();
  useBackPress(() => {
    answer('failure');
    return true;
  }, 'cover');
  return (
    <View style={styles.shade}>
      <View ref={layer} role="dialog" aria-modal aria-label="Checkout" tabIndex={-1} style={styles.sheet}>
        <Text role="heading" style={styles.title}>
          Checkout
        </Text>
        <View style={styles.facts}>
          <Text style={styles.amount}>₹ {amountWithComma(amount / PAISE)}</Text>
          <Fact name="To" value="Kovantra" />
          <Fact name="By" value={method === 'upi' ? 'UPI' : 'Net Banking'} />
          {!!recurring && <Fact name="For" value="Setting up UPI Autopay" />}
        </View>
        <Pressable role="button" style={[styles.button, styles.pay]} onPress={() => answer('success')}>
          <Text style={[styles.label, styles.payLabel]}>Pay</Text>
        </Pressable>
        <Pressable role="button" style={styles.button} onPress={() => answer('failure')}>
          <Text style={styles.label}>Fail</Text>
        </Pressable>
      </View>
    </View>
  );
}

const Fact = ({name, value}: {name: string; value: string}) => (
  <View style={styles.fact}>
    <Text style={styles.name}>{name}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const INK = '#151414';

const styles = StyleSheet.create({
  // It hides the loader, which stays until the checkout has ended.
  shade: {...StyleSheet.absoluteFill, zIndex: 1001, backgroundColor: '#5C5A5A', justifyContent: 'flex-end'},
  sheet: {
    gap: 10,
    paddingHorizontal: 12,
    paddingTop: 28,
    paddingBottom: 40,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  title: {fontFamily: 'Inter-600-28', fontSize: 20, lineHeight: 26, color: INK, paddingHorizontal: 8},
  facts: {gap: 12, padding: 16, marginTop: 8, marginBottom: 12, borderRadius: 14, backgroundColor: '#F7F7F7'},
  amount: {fontFamily: 'Inter-600-28', fontSize: 28, lineHeight: 36, color: INK},
  fact: {flexDirection: 'row', justifyContent: 'space-between', gap: 16},
  name: {fontFamily: 'Inter-440-14', fontSize: 15, lineHeight: 20, color: '#4B4949'},
  value: {fontFamily: 'Inter-520-14', fontSize: 15, lineHeight: 20, color: INK},
  button: {alignItems: 'center', paddingVertical: 12, borderRadius: 14, backgroundColor: '#F3F3F3'},
  pay: {backgroundColor: '#13A277'},
  label: {fontFamily: 'Inter-520-14', fontSize: 16, lineHeight: 20, color: INK},
  payLabel: {color: 'white'},
});
