import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      add_fund: Params<
        | 'investorId'
        | 'productAccountId'
        | 'isInvestDIY'
        | 'source'
        | 'offeringCode'
        | 'offeringTemplate'
        | 'isModifyFlow'
        | 'kovantraRank'
        | 'isKvAppSession'
        | 'slug'
        | 'isWatchlist'
        | 'switchOrStpParams'
      >;
      search_features: undefined;
      watchlist_screen: undefined;
    }
  }
}
