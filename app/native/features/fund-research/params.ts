/** The fund that a switch or STP sells, and the terms of the transfer. */
export type SwitchOrStpParams = {
  intent: string;
  amc_code?: string;
  fund_id?: string;
  frequency?: string;
  stpInstallments?: number | string;
  availableAmount?: number;
  day?: string;
};

/** In a link it is a text. */
type Flag = boolean | string;

/** All of these are passed on to the invest wizard, with any others that the caller has given. */
export type CatalogueParams = {
  investorId?: string;
  productAccountId?: string;
  isInvestDIY?: Flag;
  flow?: string;
  title?: string;
  source?: string;
  /** Only funds of this plan's asset classes are listed. */
  offeringCode?: string;
  offeringTemplate?: string;
  isModifyFlow?: Flag;
  /** The rating that is selected at first: 5 or 4. */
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
