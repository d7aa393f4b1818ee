const liveRegion = {'aria-live': 'polite'} as const;

/** Has the screen reader tell a text as soon as it shows, in the view that gets the answer. */
export const useAnnouncement = (_text = '', _options?: object) => liveRegion;
