import {type ComponentProps, useDeferredValue, useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {ListLoader} from '#/components/primary/vantile/ListLoader';
import {VisibleRows} from '#/components/VisibleRows';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {HoldingCard} from '../holdings/HoldingCard';
import {useHoldingLogos} from '../holdings/HoldingLogo';
import {HoldingsHeader} from '../holdings/HoldingsHeader';
import {holdingKey, type ListedHolding} from '../holdings/rows';
import type {RatingsLookup} from '../holdings/useFundRatings';
import {useOpenHolding} from '../holdings/useOpenHolding';
import {useOrderedHoldings} from '../holdings/useProductHoldings';
import {type FolioChoice, MfFolioList} from './MfFolioList';

type Props = Omit<ComponentProps<typeof HoldingsHeader>, 'count'> & {
  instrumentHolding: readonly ListedHolding[];
  lookup: RatingsLookup;
};

const FUND_HEIGHT = 110;
const OTHER_HEIGHT = 72;

/** A list of any number of holdings. Pressing one opens it; for a fund with several folios it asks which. */
export function HoldingsList({instrumentHolding, lookup, ...header}: Props) {
  const {productGroup} = header;
  const rows = useOrderedHoldings(instrumentHolding, productGroup);
  // Deferred, so that the sheet for sorting and filtering reacts before the list does.
  const shown = useDeferredValue(rows);
  const logos = useHoldingLogos();
  const onInstrumentPress = useOpenHolding();
  const [instrument, setInstrument] = useState<FolioChoice>();
  const [isShowMfFolioList, setShowMfFolioList] = useState(false);

  function showListOfSameInstrument(fund: ListedHolding) {
    setInstrument({instrumentName: fund.instrument_name ?? '', instrumentData: fund.instrument_data ?? []});
    setShowMfFolioList(true);
  }
  return (
    <View testID="holdings-list" style={atomicStyles.mt20}>
      <HoldingsHeader {...header} count={lookup.isMissing ? undefined : rows.length} />
      {lookup.isMissing &&
        (lookup.hasFailed ? (
          <FailedLoad what="the ratings of your funds" onRetry={lookup.retry} />
        ) : (
          <ListLoader />
        ))}
      <VisibleRows
        rows={shown}
        rowHeight={productGroup === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS ? FUND_HEIGHT : OTHER_HEIGHT}
        keyOf={holdingKey}
        renderRow={(row, place) => (
          <View style={atomicStyles.pb8}>
            <HoldingCard
              row={row}
              place={place}
              productGroup={productGroup}
              logos={logos}
              onInstrumentPress={onInstrumentPress}
              showListOfSameInstrument={showListOfSameInstrument}
            />
          </View>
        )}
      />
      {instrument && (
        <MfFolioList
          instrument={instrument}
          isShowMfFolioList={isShowMfFolioList}
          setShowListOfSameInstrumentModal={setShowMfFolioList}
          onInstrumentPress={onInstrumentPress}
        />
      )}
    </View>
  );
}
