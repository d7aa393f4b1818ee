import {getAmcList} from '#/features/funds/api';
import type {FundHouse} from '#/features/funds/records';
import {generalLabelResponseApi} from '#/features/portfolio/api';
import {storage} from '#/platform/storage';
import {quietly} from '#/services/quietly';
import {type Bank, getFixedDepositFirms} from './deposits/api';
import {type CatalogueScheme, getGovtSchemeStatus} from './schemes/api';

type GeneralLabelList = {
  data?: {data?: {items?: {kind: string; items?: {code: string; label: string}[]}[]}};
};

export type Catalogues = {
  amcListCatalogue: FundHouse[];
  bankList: Bank[];
  governmentSchemesList: CatalogueScheme[];
  generalLabelList: GeneralLabelList;
};

type Key = keyof Catalogues;

const SOURCES: Record<Key, () => Promise<unknown>> = {
  amcListCatalogue: async () => (await getAmcList()).data?.data?.items,
  bankList: async () => (await getFixedDepositFirms()).data,
  governmentSchemesList: async () => (await getGovtSchemeStatus()).data,
  generalLabelList: async () => (await generalLabelResponseApi()).data,
};

const holdsItsList = (key: Key, value: unknown) =>
  Array.isArray(key === 'generalLabelList' ? (value as GeneralLabelList | null)?.data?.data?.items : value);

function parse(text: string | null) {
  try {
    return text ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

/** Stores an answer only if it contains its list, because it is never loaded again. */
async function fetchAndKeep(key: Key) {
  // Only logos and captions: the screens work without them.
  const value = await quietly(SOURCES[key]);
  if (!holdsItsList(key, value)) return key === 'generalLabelList' ? {} : [];
  await catalogueCache.setItem(key, JSON.stringify(value));
  return value;
}

const running = new Map<Key, Promise<unknown>>();

/** Lets the many cards of a screen share one request. */
function load<Name extends Key>(key: Name) {
  const request = running.get(key) ?? fetchAndKeep(key).finally(() => running.delete(key));
  running.set(key, request);
  return request as Promise<Catalogues[Name]>;
}

/** Lists from the service that the device stores after the first request. */
export const catalogueCache = {
  /** The stored list. If it is missing or damaged, it is loaded again. */
  async getItem<Name extends Key>(key: Name): Promise<Catalogues[Name]> {
    const kept = parse(await storage.get(key));
    if (!(key in SOURCES)) return kept ?? [];
    return holdsItsList(key, kept) ? kept : load(key);
  },
  setItem: (key: string, text: string) => storage.set(key, text),
  callGetAmcList: () => load('amcListCatalogue'),
  callGetBankList: () => load('bankList'),
  callGetGovernmentSchemeList: () => load('governmentSchemesList'),
  callGeneralLabelList: () => load('generalLabelList'),
};
