/*
 * Shows the liquid fund found for each exit of the plan and leads on to the reinvestment step.
 * Opening the sheet logs an event and, if the search was never made, failed or missed a fund
 * house, dispatches `fetchLiquidFunds`. The results come back through the `plan` prop, where
 * `switchInFunds` is looked up by `amcCode`. Until each exit has a liquid fund, Continue stays
 * disabled. The parent owns the open flag, so both dismissing and continuing go through its close
 * handler.
 */
import {useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {View} from 'react-native';
import {ActiveExternalWealth} from '#/components/icons/ActiveExternalWealth';
import {ArrowRight} from '#/components/icons/ArrowRight';
import {KovantraAvatar} from '#/components/icons/KovantraAvatar';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {DATA_STATE} from '../constants';
import {auditEvents} from '../events';
import type {AuditExitFund, ExternalAuditPlan} from '../records';
import {shouldFetchSwitchInFunds} from '../selectors';
import {fetchLiquidFunds} from '../thunks';
import {GrowingList} from './GrowingList';
import {NoteSheet} from './NoteSheet';
import {RecommendedSwitchCard} from './RecommendedSwitchCard';

type Props = {
  investorId: string;
  plan: ExternalAuditPlan;
  isSwitchModalOpen: boolean;
  handleSwitchModalToggleClose: () => void;
};

/** Explains that outside funds are first switched to a liquid fund of the same fund house. */
export function RecommendedSwitchFundsModal({
  investorId,
  plan,
  isSwitchModalOpen,
  handleSwitchModalToggleClose: close,
}: Props) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isUnasked = useAppSelector(shouldFetchSwitchInFunds);
  const {exitFunds, switchInFunds, isSwitchInFundsFetched, searchedAmcCodes} = plan;
  // One code for each exit, so two funds of the same house give the same code twice.
  const amcCodes = exitFunds.map(({amcCode}) => amcCode);
  // As 0 or 1 this can be subtracted in the sort below: a fund without a target (0) comes before
  // one with a target (1), and funds that are equal keep the order of the plan.
  const hasTarget = ({amcCode}: AuditExitFund) => Number(!!switchInFunds[amcCode]);

  // An effect event sees the latest plan and selector values without being a dependency of the
  // effect that calls it.
  const onOpen = useEffectEvent(() => {
    auditEvents.reinvestInfoModal.onLoad('How Journey Works PV', {journey_explanation: 'switch'});
    // Undoing the changes may have brought back a fund for whose house no liquid fund was searched.
    const isIncomplete = amcCodes.some(code => !searchedAmcCodes?.includes(code));
    // After an error, opening the sheet again is the retry. If everything was searched and a house
    // simply has no liquid fund, opening it doesn't search again.
    if (isUnasked || isIncomplete || isSwitchInFundsFetched === DATA_STATE.ERROR)
      withLoader(dispatch(fetchLiquidFunds({amcCodes, investorId})), 'Fetching Switch Funds');
  });
  // Runs on a change of the open flag alone. If it also followed the plan, each result would log
  // the event again, and a failed search would start the next one by itself.
  useEffect(() => {
    if (isSwitchModalOpen) onOpen();
  }, [isSwitchModalOpen]);

  // Navigating doesn't clear the parent's flag here, so the sheet has to be closed as well.
  function goOn() {
    close();
    navigation.navigate('audit_reinvest_recommendation');
  }

  // Effects run after the first render, so `isUnasked` covers the moment before the search starts.
  // Without it the cards would briefly say that no liquid fund could be found.
  const isAwaited = isUnasked || isSwitchInFundsFetched === DATA_STATE.FETCHING;
  // A single gap blocks the whole step: with exits from houses A and B and a liquid fund only for
  // A, the button is disabled.
  const button = {
    label: 'Continue',
    testID: 'continue-external-recommendation-button',
    disabled: amcCodes.some(code => !switchInFunds[code]),
    onPress: goOn,
  };
  return (
    <NoteSheet
      open={isSwitchModalOpen}
      onDismiss={close}
      title="Temporary Switch to Liquid Funds"
      isCentred
      footer={<KvFooterButton buttonActions={[button]} />}
    >
      <View
        style={[atomicStyles.flexRowVerticalCenter, atomicStyles.justifyContentCenter, atomicStyles.gap16]}
      >
        <ActiveExternalWealth width={24} height={24} />
        <ArrowRight width={14} height={14} fill={baseColors.black} />
        <KovantraAvatar width={44} height={44} />
      </View>
      <View style={[atomicStyles.px8, atomicStyles.pt8, atomicStyles.gap24]}>
        <Remark>
          Temporarily switch from a not recommended fund to a corresponding liquid fund within the same mutual
          fund company. This allows us to track the transaction, provide updates, and minimise paperwork for
          you. Once the switch process is completed, we will exit from the temporary liquid funds and reinvest
          in the recommended funds.
        </Remark>
        <KvSize16Weight520>Recommended Switch</KvSize16Weight520>
      </View>
      {!isAwaited && (
        <GrowingList
          // Exits without a liquid fund disable the button, so they come first: the list may be long.
          rows={[...exitFunds].sort((one, other) => hasTarget(one) - hasTarget(other))}
          renderRow={fund => (
            <RecommendedSwitchCard exitFund={fund} switchInFund={switchInFunds[fund.amcCode]} />
          )}
        />
      )}
    </NoteSheet>
  );
}
