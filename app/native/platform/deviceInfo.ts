import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import {Platform} from 'react-native';
import {initialWindowMetrics} from 'react-native-safe-area-context';

export const buildNumber = () => Application.nativeBuildVersion ?? '';
export const versionName = () => Application.nativeApplicationVersion ?? '';

/** The maker's name for the model, such as "iPad8,1". */
export const modelId = () => Device.modelId ?? Device.modelName ?? '';

/** Stays the same for the installation and asks for no permission. */
export const deviceId = async () =>
  (Platform.OS === 'android' ? Application.getAndroidId() : await Application.getIosIdForVendorAsync()) ?? '';

/** The text for the User-Agent header; null where the app can't set it. */
export const userAgent = async (): Promise<string | null> => Constants.getWebViewUserAgentAsync();

/** Whether the screen has a notch: its status bar is then taller than the classic 20 points. */
export const hasNotch = () => Platform.OS === 'ios' && (initialWindowMetrics?.insets.top ?? 0) > 20;
