import {useHeaderHeight} from '@react-navigation/elements';
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {GoHome} from '#/components/GoHome';
import {useLoader} from '#/components/overlay/useLoader';
import {PlaceKeepingList} from '#/components/PlaceKeepingList';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {useScreenInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useScrolledTitle} from '#/components/useScrolledTitle';
import {useStepBack} from '#/components/useStepBack';
import {SCROLL_EVENT_THRESHOLD} from '#/domain/accountConstants';
import {getAllMembersSelector} from '#/domain/members';
import {pluralizeWord, roundOffDecimal} from '#/domain/utilities';
import {useStackNavigation} from '#/state/hooks';
import {getState, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {CheckboxCard} from '../components/CheckboxCard';
import {NotMovableFunds} from '../components/NotMovableFunds';
import {transferCardParts} from '../components/transferCardParts';
import {arnTransferEvents} from '../events';
import {type Ticks, tickedFunds, totalOf, transferRowId, withTick} from '../funds';
import {useMemberName} from '../hooks/useMemberName';
import {useTransferFunds} from '../hooks/useTransferFunds';
import {submitTransferInvestment} from '../requests';

const TITLE = 'Confirm funds to move';

/** Lists the outside folios of the selected member, and requests the transfer of the ticked ones. */
export function ConfirmFundsToMove() {
  // Keep the member, because other screens can select another one in the store.
  const [memberId] = useState(() => getState().wealth.selectedMemberId);
  return memberId ? <FundsOfMember memberId={memberId} /> : <GoHome />;
}

function FundsOfMember({memberId}: {memberId: string}) {
  const navigation = useStackNavigation();
  const hasChoice = useAppSelector(state => getAllMembersSelector(state).length > 1);
  const memberName = useMemberName(memberId);
  const {movable, notMovable, state, loadAgain} = useTransferFunds(memberId);
  const hasHoldings = state === 'loaded';
  const [ticks, setTicks] = useState<Ticks>([]);
  const checkedFunds = tickedFunds(movable, ticks);
  const checkedIds = new Set(checkedFunds.map(transferRowId));
  const count = checkedFunds.length;

  const isFocused = useIsFocused();
  useLoader(state === 'loading' && isFocused);
  const [confirm, isBusy] = useOnePress(
    async () =>
      (await submitTransferInvestment(memberId, checkedFunds)) &&
      (() => navigation.popTo('steps_move_to_kovantra')),
  );
  useStepBack({
    // The back button does nothing while the request is being sent: somebody who left now might send it again.
    onBack: () =>
      isBusy || navigation.popTo(hasChoice ? 'select_external_account' : 'steps_move_to_kovantra'),
  });
  const headerHeight = useHeaderHeight();
  const {bottom} = useScreenInsets();
  const onScroll = useScrolledTitle(TITLE);

  const report = useEffectEvent(() =>
    arnTransferEvents.onLoad.confirmFundsToMove({folio_transfer_amount: Math.round(totalOf(movable))}),
  );
  useEffect(() => {
    if (hasHoldings) report();
  }, [hasHoldings]);

  const nothingListed = hasHoldings ? (
    <View style={[a.px8, a.mt12]}>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        We can't find any eligible funds outside of Kovantra linked to this investor.
      </KvSize15Weight440>
    </View>
  ) : (
    <FailedLoad what="your funds" onRetry={loadAgain} />
  );

  return (
    <View style={[a.flexOne, a.bgKvLight, {paddingBottom: bottom}]}>
      <PlaceKeepingList
        data={movable}
        extraData={ticks}
        keyExtractor={(row, place) => `${transferRowId(row)}-${place}`}
        renderItem={({item}) => (
          <View style={a.mb12}>
            <CheckboxCard
              {...transferCardParts(item)}
              name={item.fundName}
              testID={`checkbox-${transferRowId(item)}`}
              checked={checkedIds.has(transferRowId(item))}
              disabled={isBusy}
              onCheckboxChange={(id, isTicked) => setTicks(before => withTick(before, id, isTicked))}
            />
          </View>
        )}
        ListHeaderComponent={
          <Heading
            memberName={memberName}
            count={count}
            hasFunds={movable.length > 0}
            hasUnclaimed={movable.some(row => row.isUnclaimed)}
          />
        }
        ListEmptyComponent={state === 'loading' ? null : nothingListed}
        ListFooterComponent={<NotMovableFunds rows={notMovable} />}
        maintainVisibleContentPosition={{disabled: true}}
        onScroll={onScroll}
        scrollEventThrottle={SCROLL_EVENT_THRESHOLD}
        contentContainerStyle={[a.px12, a.pb16, {paddingTop: headerHeight}]}
      />
      <View style={[a.px12, a.pt12, a.gap12]}>
        {count > 0 && (
          <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
            Transferring{' '}
            <KvSize15Weight520 color={TypographyColors.bold}>
              <SAmount>{roundOffDecimal(totalOf(checkedFunds))}</SAmount>
            </KvSize15Weight520>{' '}
            in {count} funds
          </KvSize15Weight440>
        )}
        <KvFooterButton
          alignment="column"
          buttonActions={[
            {
              label: 'Confirm Funds',
              testID: 'button-confirm-funds',
              disabled: !count,
              isLoading: isBusy,
              onPress: () => confirm(),
            },
          ]}
        />
      </View>
    </View>
  );
}

type HeadingProps = {memberName: string; count: number; hasFunds: boolean; hasUnclaimed: boolean};

const Heading = ({memberName, count, hasFunds, hasUnclaimed}: HeadingProps) => (
  <View style={[a.px8, a.mb12, {paddingTop: 14}]}>
    <View accessible role="heading" style={a.mb8}>
      <KvSize25Weight600 isParagraph>{TITLE}</KvSize25Weight600>
    </View>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      For {memberName}
    </KvSize15Weight440>
    {hasUnclaimed && (
      <View style={a.mt12}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          We don’t know who in your family holds the funds that aren’t ticked. Tick those of {memberName}.
        </KvSize15Weight440>
      </View>
    )}
    {/* Keeps its height even when empty, so that the cards don't move while they are being ticked. */}
    {hasFunds && (
      <View style={[a.mt24, {height: 22}]}>
        {count > 0 && (
          <KvSize15Weight520
            color={TypographyColors.bold}
          >{`${count} ${pluralizeWord('fund', count)} movable`}</KvSize15Weight520>
        )}
      </View>
    )}
  </View>
);
