import Razorpay from 'react-native-razorpay';
import type {Checkout} from './vendors';

export const openCheckout: Checkout = async options => {
  await Razorpay.open(options);
};
