/** The fund that a switch or a systematic transfer leaves, and on which terms. */
export type SwitchOrStpParams = {
  intent: string;
  amc_code?: string;
  fund_id?: string;
  frequency?: string;
  stpInstallments?: number | string;
  availableAmount?: number;
  day?: string;
};

/** From a link it arrives as a text. */
type Flag = boolean | string;

/** All of them are handed on to the invest wizard, with whatever else the caller gave. */
export type CatalogueParams = {
  investorId?: string;
  productAccountId?: string;
  isInvestDIY?: Flag;
  flow?: string;
  title?: string;
  source?: string;
  /** The plan whose asset classes bound the list. */
  offeringCode?: string;
  offeringTemplate?: string;
  isModifyFlow?: Flag;
  /** The opinion that is selected at first: 5 or 4. */
  kovantraRank?: number | string;
  /** Opens the factsheet of `slug` at once. */
  isKvAppSession?: Flag;
  slug?: string;
  isWatchlist?: Flag;
  switchOrStpParams?: SwitchOrStpParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      add_fund: CatalogueParams | undefined;
      search_features: undefined;
      watchlist_screen: undefined;
    }
  }
}
