type Properties = Record<string, unknown>;

type HostAnalytics = {
  getInstance(): {
    logEvent(name: string, properties: Properties): void;
    setUserId(id: string): void;
    setUserProperties(properties: Properties): void;
  };
};

/** Amplitude on a web page that contains the app. On phones there is none. */
const host = () => (globalThis as {amplitude?: Partial<HostAnalytics>}).amplitude?.getInstance?.();

export function logAmplitudeEvent(name: unknown, properties: Properties = {}) {
  if (typeof name === 'string') host()?.logEvent(name, properties);
}

export function setAmplitudeUserId(id: unknown) {
  if (typeof id === 'string') host()?.setUserId(id);
}

export function setAmplitudeUserProps(properties: Properties = {}) {
  if (Object.keys(properties).length) host()?.setUserProperties(properties);
}
