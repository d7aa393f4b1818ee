import type {ProductAnalytics} from './vendors';

const sdk = () =>
  require('@amplitude/analytics-react-native') as typeof import('@amplitude/analytics-react-native');

let isOn = false;

export const productAnalytics: ProductAnalytics = {
  start(key) {
    isOn = key !== '';
    if (isOn) sdk().init(key);
  },
  track(name, properties) {
    if (isOn) sdk().track(name, properties);
  },
  setUserId(id) {
    if (isOn) sdk().setUserId(id);
  },
  identify(properties) {
    if (!isOn) return;
    const {Identify, identify} = sdk();
    const change = new Identify();
    for (const [name, value] of Object.entries(properties)) change.set(name, value as string);
    identify(change);
  },
};
