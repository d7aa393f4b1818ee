import {generalLabelResponseApi} from '#/features/portfolio/api';
import {storage} from '#/platform/storage';

export type GeneralLabelList = {
  data?: {data?: {items?: {kind: string; items?: {code: string; label: string}[]}[]}};
};

const GENERAL_LABEL_LIST = 'generalLabelList';

/** Lists of the service that the device keeps from the first time on. */
export const catalogueCache = {
  /** What is kept; a kept answer that lacks its list is asked for anew. */
  async getItem(key: typeof GENERAL_LABEL_LIST): Promise<GeneralLabelList> {
    const kept = await storage.get(key);
    const list: GeneralLabelList | null = kept ? parse(kept) : null;
    return list?.data?.data?.items ? list : catalogueCache.callGeneralLabelList();
  },

  setItem: (key: string, text: string) => storage.set(key, text),

  /** Only an answer with its list is kept: anything else would stay on the device for good. */
  async callGeneralLabelList(): Promise<GeneralLabelList> {
    const body = (await generalLabelResponseApi()).data as GeneralLabelList;
    if (body?.data?.data?.items) await catalogueCache.setItem(GENERAL_LABEL_LIST, JSON.stringify(body));
    return body;
  },
};

const parse = (text: string) => {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
};
