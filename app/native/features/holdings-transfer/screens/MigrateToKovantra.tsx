import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {imageAssets} from '#/components/imageAssets';
import {pageMoved} from '#/components/pageMoves';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {BaseCard} from '#/components/primary/vantile/cards/BaseCard';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvSearchEmptyState} from '#/components/primary/vantile/inputs/KvSearchEmptyState';
import {ListLoader} from '#/components/primary/vantile/ListLoader';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {VisibleRows} from '#/components/VisibleRows';
import {pluralizeWord} from '#/domain/utilities';
import {getMaskedPan} from '#/features/portfolio/user/investors';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {
  getAllFolioAndFundID,
  getUniqueFolioCount,
  getUniqueFundIdCount,
} from '#/features/portfolio/wealth/holdings';
import {transferARN} from '#/features/portfolio/wealth/wealthSlice';
import {WealthScreenEvents} from '#/features/wealth/events';
import {useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {transferCardParts} from '../components/transferCardParts';
import {type TransferFundRow, transferRowId} from '../funds';
import {useTransferFunds} from '../hooks/useTransferFunds';

const ROW_HEIGHT = 124;

/** Requests the transfer of all outside folios of a member in one step, except those that are swiped away. */
export function MigrateToKovantra() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const leadID = useAppSelector(state => state.user.leadID);
  const members = getMaskedPan(useAppSelector(state => state.user.memberDetailsResponse));
  const [choice, setChoice] = useState<{memberId?: string; removed: string[]}>({removed: []});
  const [isChoosing, setChoosing] = useState(false);
  const member = members.find(({key}) => key === choice.memberId) ?? members[0];
  const {movable, notMovable, state, loadAgain} = useTransferFunds(member?.key);
  const hasHoldings = state === 'loaded';
  const eligible = movable.filter(row => !row.isUnclaimed && !choice.removed.includes(transferRowId(row)));

  const tellView = useEffectEvent(() =>
    WealthScreenEvents.onLoad.wealthLoadWithProps('ARN Transfer PV', {
      folio_transfer_count: getUniqueFolioCount(movable),
      fund_transfer_count: getUniqueFundIdCount(movable),
      pan_count: members.length,
    }),
  );
  const memberId = member?.key;
  useEffect(() => {
    if (memberId && hasHoldings) tellView();
  }, [memberId, hasHoldings]);

  // Sent after leaving this screen, so a failure opens the error page instead of the screen that is open by then.
  const [transfer] = useOnePress(async () => {
    if (!memberId) return;
    navigation.popTo('wealth_product_screen', {product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS});
    dispatch(
      transferARN({
        customer_id: leadID,
        investor_id: memberId,
        selectedFunds: getAllFolioAndFundID(eligible),
      }),
    );
    WealthScreenEvents.onClick.arnTransferClick('ARN Transfer Click');
  });
  const remove = (row: TransferFundRow) =>
    setChoice(before => ({...before, removed: [...before.removed, transferRowId(row)]}));

  return (
    <AppLayout
      title="Transfer to Kovantra"
      onScroll={pageMoved}
      onContentSizeChange={pageMoved}
      footerSection={
        <KvFooterButton
          alignment="column"
          buttonActions={[
            {
              label: 'Transfer Investments',
              testID: 'button-invest-more',
              disabled: !eligible.length,
              onPress: () => transfer(),
            },
          ]}
        />
      }
    >
      <View style={[atomicStyles.px8, atomicStyles.mb24]}>
        <KvSize15Weight440 color={TypographyColors.weak}>Choose funds</KvSize15Weight440>
      </View>
      <KvDropdown
        testID="dropdown-select-pan"
        label="Investor linked to external investments"
        placeholder="Select a PAN"
        selectedValue={member?.label}
        dropdownClick={() => setChoosing(true)}
      />
      {state === 'loading' && <ListLoader />}
      {state === 'failed' && (
        <View style={atomicStyles.mt20}>
          <FailedLoad what="your funds" onRetry={loadAgain} />
        </View>
      )}
      {hasHoldings && !eligible.length && (
        <View style={atomicStyles.pa24}>
          <KvSearchEmptyState
            icon={imageAssets.notFoundNoBackground}
            label="We can't find any eligible funds outside of Kovantra linked to this investor."
          />
        </View>
      )}
      {eligible.length > 0 && (
        <Folios
          heading={`Eligible for Transfer: ${eligible.length} ${pluralizeWord('Folio', eligible.length)}`}
          rows={eligible}
          onRemove={remove}
        />
      )}
      {eligible.length > 0 && notMovable.length > 0 && (
        <Folios heading="Non eligible funds for Transfer" rows={notMovable} />
      )}
      <KvBottomSheet
        open={isChoosing}
        onDismiss={() => setChoosing(false)}
        testID="bottom-sheet-pan-select"
        label="Select investor account"
      >
        <View style={atomicStyles.px16}>
          <KvRadioGroup
            headerText="Select investor account"
            options={members}
            selectedOption={member}
            showBorder
            onClickHandler={({key}) => {
              if (key !== memberId) setChoice({memberId: key, removed: []});
              setChoosing(false);
            }}
          />
        </View>
      </KvBottomSheet>
    </AppLayout>
  );
}

type FoliosProps = {
  heading: string;
  rows: TransferFundRow[];
  /** Without this the folios can't be moved, and are only shown. */
  onRemove?: (row: TransferFundRow) => void;
};

const Folios = ({heading, rows, onRemove}: FoliosProps) => (
  <>
    <View accessible role="heading" style={[atomicStyles.px8, atomicStyles.py16]}>
      <KvSize15Weight520>{heading}</KvSize15Weight520>
    </View>
    <VisibleRows
      rows={rows}
      rowHeight={ROW_HEIGHT}
      keyOf={transferRowId}
      renderRow={(row, place) => (
        <View style={atomicStyles.pb8}>
          {onRemove ? (
            <BaseCard
              {...transferCardParts(row, {masksFolio: false})}
              testID={`base-card-${place}`}
              label={
                <KvSize14Weight440 textAlign="right" color={TypographyColors.weak}>
                  Transfer
                </KvSize14Weight440>
              }
              value={
                <KvSize15Weight520 textAlign="right">
                  <SAmount>{row.exitAmount}</SAmount>
                </KvSize15Weight520>
              }
              isSwipeEnabled
              showAnimation={place === 0}
              onCardRightSwipe={() => onRemove(row)}
            />
          ) : (
            <BaseCard {...transferCardParts(row, {isFaded: true, masksFolio: false})} disabled />
          )}
        </View>
      )}
    />
  </>
);
