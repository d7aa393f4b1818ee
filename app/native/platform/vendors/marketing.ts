import type {Marketing} from './vendors';

const sdk = () => require('react-native-moengage') as typeof import('react-native-moengage');

let isOn = false;

export const marketing: Marketing = {
  start(appId, {log}) {
    isOn = appId !== '';
    if (!isOn) return;
    const {default: service, MoEInitConfig, MoEPushConfig, MoEngageLogConfig, MoEngageLogLevel} = sdk();
    const logs = new MoEngageLogConfig(log ? MoEngageLogLevel.DEBUG : MoEngageLogLevel.NO_LOG, log);
    service.initialize(appId, new MoEInitConfig(MoEPushConfig.defaultConfig(), logs));
  },
  registerForPush() {
    if (isOn) sdk().default.registerForPush();
  },
  setUserId(id) {
    if (isOn) sdk().default.setUserUniqueID(id);
  },
  setAppStatus(status) {
    if (!isOn) return;
    const {default: service, MoEAppStatus} = sdk();
    service.setAppStatus(status === 'install' ? MoEAppStatus.Install : MoEAppStatus.Update);
  },
  track(name, properties = {}) {
    if (!isOn) return;
    const {default: service, MoEProperties} = sdk();
    const set = new MoEProperties();
    for (const [key, value] of Object.entries(properties)) set.addAttribute(key, value as string);
    service.trackEvent(name, set);
  },
  passPushToken(token) {
    if (isOn) sdk().default.passFcmPushToken(token);
  },
  logout() {
    if (isOn) sdk().default.logout();
  },
};
