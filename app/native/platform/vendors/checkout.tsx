import type {Checkout} from './vendors';

export const openCheckout: Checkout = async options => {
  const {default: Razorpay} = await import('react-native-razorpay');
  await Razorpay.open(options);
};

/** On phones the vendor draws its screens itself. */
export const CheckoutHost = () => null;
