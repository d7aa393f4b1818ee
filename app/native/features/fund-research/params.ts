import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      add_fund: UnbuiltParams<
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
