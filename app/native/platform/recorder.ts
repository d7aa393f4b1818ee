import {offerControls} from './page';
import type {KycResult} from './vendors/vendors';

type Recorded = {service: string; call: string; args: unknown[]};

/** What the browser build asked of outside services and of the device, oldest first. */
export const events: Recorded[] = [];

const KEPT = 2000;

export function record(service: string, call: string, ...args: unknown[]) {
  events.push({service, call, args});
  if (events.length > KEPT) events.shift();
}

/** A service whose calls are noted, and answered where an answer is given. */
export const recorded = <Service extends object>(service: string, answers: Partial<Service> = {}) =>
  new Proxy(answers, {
    get:
      (known, call) =>
      (...args: unknown[]) => {
        record(service, String(call), ...args);
        const answer = known[call as keyof Service] as ((...args: unknown[]) => unknown) | undefined;
        return answer?.(...args);
      },
  }) as Service;

export type PermissionStatus = 'granted' | 'provisional' | 'denied' | 'blocked' | 'undetermined';

const answers = {
  os: 'android' as 'android' | 'ios',
  apiLevel: 34,
  osVersion: '14',
  /** How much of the screen the keyboard takes while a field has the focus. */
  keyboardHeight: 0,
  /** Which sensor the device has; '' for none. */
  biometrics: '' as '' | 'fingerprint' | 'face' | 'generic',
  /** Whether the person passes the device's check. */
  biometricsAccepted: true,
  permissions: {
    notifications: 'undetermined' as PermissionStatus,
    storage: 'granted' as PermissionStatus,
  },
  /** What the person answers when a permission is asked for. */
  permissionAnswer: 'granted' as PermissionStatus,
  /** Unset, the browser tells; null means that the device doesn't know. */
  online: undefined as boolean | null | undefined,
  /** The next files that the person picks, without a chooser; null for "cancelled". */
  files: [] as (File | null)[],
  remoteValues: {
    exp_sip_calc: true,
    exp_watchlist: true,
    portfolio_journey: true,
    transaction_widget_hidden: true,
    is_what_if_contextual_enabled: true,
    should_reset_navigation_in_fp: true,
  } as Record<string, string | number | boolean>,
  installReferrer: '',
  /** The notification whose tap launched the app. */
  launchNotification: null as {data: Record<string, unknown>; userInteraction: boolean} | null,
  reviewAvailable: false,
  /** How the KYC vendor's screens end. Unset, test builds ask, and others have an error. */
  kyc: undefined as KycResult | undefined,
};

const given = (globalThis as {kovantra?: {device?: Partial<typeof answers>}}).kovantra?.device;

/** What the browser build's device answers. Set fields at any time, or `window.kovantra = {device}` before the app starts. */
export const device = {...answers, ...given};

offerControls({events, device});
