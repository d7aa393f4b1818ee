import {TurboModuleRegistry} from 'react-native';

/** Whether this build carries Firebase: only one that was given its files links it, and its packages throw in any other. */
export const hasFirebase = () => Boolean(TurboModuleRegistry.get('NativeRNFBTurboApp'));
