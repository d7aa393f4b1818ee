import {externalInvestmentActions} from '#/features/external-assets/externalInvestmentSlice';
import {govtSchemesActions} from '#/features/member-assets/schemes/slice';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {getSchemeIdFromProduct} from '#/features/portfolio/wealth/schemeCodes';
import {useStackNavigation} from '#/state/hooks';
import {dispatch} from '#/state/store';
import type {Holding} from './rows';

/** Returns a function that opens a holding or folio. */
export function useOpenHolding() {
  const navigation = useStackNavigation();
  return (holding: Holding) => {
    // A second press would show another holding on the screen that is just opening.
    if (!navigation.isFocused()) return;
    dispatch(externalInvestmentActions.setExternalInvestmentData(holding));
    if (holding.product_group === INSTRUMENT_PRODUCT_GROUP.GOVERNMENT_SAVINGS) {
      dispatch(
        govtSchemesActions.selectGovtScheme({key: getSchemeIdFromProduct(holding.product), label: ''}),
      );
      dispatch(govtSchemesActions.setActiveSchemeForUpdate(holding));
    }
    navigation.navigate('instrument_summary');
  };
}
