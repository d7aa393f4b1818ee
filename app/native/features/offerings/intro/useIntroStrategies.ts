import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {GROWTH, MINIMUM} from '#/domain/allocation';
import {AMOUNT_TEN_LAKH} from '#/domain/numbers';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {performanceInflationChart} from '#/features/planner/content/intros';
import {useOnFocus} from '#/state/hooks';
import {type RootState, useAppDispatch, useAppSelector} from '#/state/store';
import {assetAllocationActions} from '../strategies/assetAllocationSlice';

export type StrategyOption = {key: string; label: string};

const ACTIVE_GROWTH = {key: GROWTH, label: 'Active growth'};
const MINIMUM_RISK = {key: MINIMUM, label: 'Minimum Risk'};

/** Whether the strategies are neither there nor under way, and haven't failed. */
const isUntouched = ({assetAllocation: state}: RootState) =>
  !state.isLoading &&
  !state.assetAllocationApiRetryCount &&
  !state.assetAllocationStrategies.length &&
  !Object.keys(state.inflationBenchmarkGraphData).length;

/**
 * Loads a template's strategies and the history of the one that is picked. The screens that follow fill the same slice for
 * their own plan and empty it as they go, so it is loaded again whenever the introduction is back in front.
 */
export function useIntroStrategies(templateCode: string, hasStrategies: boolean) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isEmpty = useAppSelector(isUntouched);
  const [picked, setPicked] = useState<StrategyOption>();
  const benchmark = useRef<{abort: () => void}>(null);
  const isShortTerm = templateCode === FUND_TYPES.DEBT;
  const strategy = picked ?? (isShortTerm ? MINIMUM_RISK : ACTIVE_GROWTH);

  function getBenchMarkGraphData({key}: StrategyOption) {
    if (!performanceInflationChart.includes(templateCode)) return;
    // A slow answer must not be drawn under the name of the next strategy.
    benchmark.current?.abort();
    dispatch(assetAllocationActions.invalidateInflationBenchmarkGraphData());
    benchmark.current = dispatch(
      assetAllocationActions.getInflationBenchMarkData({
        amount: AMOUNT_TEN_LAKH,
        offeringCode: FUND_TYPES.ALA_CARTE,
        strategyCode: isShortTerm ? MINIMUM : key,
      }),
    );
  }

  useOnFocus(() => {
    dispatch(assetAllocationActions.invalidate());
  });
  const load = useEffectEvent(() => {
    dispatch(assetAllocationActions.getAssetAllocation({offeringTemplate: templateCode}));
    getBenchMarkGraphData(strategy);
  });
  useEffect(() => {
    if (hasStrategies && isFocused && isEmpty) load();
  }, [hasStrategies, isFocused, isEmpty]);

  return {
    strategy,
    selectOption: picked ?? ACTIVE_GROWTH,
    setSelectOption(option: StrategyOption) {
      setPicked(option);
      getBenchMarkGraphData(option);
    },
  };
}
