import {StyleSheet, View} from 'react-native';
import {MoveInvestmentIcon} from '#/components/icons/MoveInvestmentIcon';
import {StpIcon} from '#/components/icons/StpIcon';
import {SwitchIcon} from '#/components/icons/SwitchIcon';
import {SwpIcon} from '#/components/icons/SwpIcon';
import {TrackIcon} from '#/components/icons/TrackIcon';
import {WithdrawIcon} from '#/components/icons/WithdrawIcon';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {Card} from '#/components/primary/vantile/cards/Card';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {TRACK} from '#/domain/accountConstants';
import {useStackNavigation} from '#/state/hooks';
import {useGuard} from '#/state/useGuard';
import type {Holding} from '../holdings/rows';

type Props = {
  shouldShowBottomSheet: boolean;
  closeBottomSheet: () => void;
  hideMoveInvestment?: boolean;
  hideWithdraw?: boolean;
  /** Also hides STP and SWP. */
  hideSwitch?: boolean;
  hideTrack?: boolean;
  moveInvestment?: () => void;
  /** The holding to withdraw or switch. Without it the wizard asks. */
  investmentData?: Holding;
};

/** Milliseconds to wait until the sheet has closed, before the next screen opens. */
const CLOSING_TIME = 400;

const OPTIONS = [
  {id: 'move_investment', label: 'Move Investment', Icon: MoveInvestmentIcon, hiddenBy: 'hideMoveInvestment'},
  {id: 'withdraw', label: 'Withdraw', Icon: WithdrawIcon, hiddenBy: 'hideWithdraw'},
  {id: 'switch', label: 'Switch', Icon: SwitchIcon, hiddenBy: 'hideSwitch'},
  {id: 'stp', label: 'STP', Icon: StpIcon, hiddenBy: 'hideSwitch'},
  {id: 'swp', label: 'SWP', Icon: SwpIcon, hiddenBy: 'hideSwitch'},
  {id: 'track', label: 'Track', Icon: TrackIcon, hiddenBy: 'hideTrack'},
] as const;

type Option = (typeof OPTIONS)[number]['id'];

const wizardParams = (intent: Option, holding: Holding) => ({
  intent,
  isFromFundDetailsPage: Object.keys(holding).length > 0,
  product_account_id: holding.product_account_id ?? undefined,
  member_id: holding.member_id ?? undefined,
  fund_id: holding.annotations?.fund_id?.toString(),
  current_value: holding.current_value ?? undefined,
  offering: holding.offering ?? undefined,
  folio_number: holding.instrument_account_number ?? undefined,
});

/** The other actions for a holding. */
export function MoreActionForWithdraw({
  shouldShowBottomSheet,
  closeBottomSheet,
  moveInvestment,
  investmentData,
  ...hidden
}: Props) {
  const navigation = useStackNavigation();
  const guard = useGuard();

  function handlePress(option: Option) {
    const isCurrent = guard.begin();
    closeBottomSheet();
    if (option === 'move_investment') return moveInvestment?.();
    setTimeout(() => {
      if (!isCurrent()) return;
      if (option === 'track')
        navigation.navigate('select_product_account', {
          flow: TRACK,
          nextStep: 'member_screen',
          title: 'Track',
        });
      else navigation.navigate('withdraw_mf', wizardParams(option, investmentData ?? {}));
    }, CLOSING_TIME);
  }

  return (
    <KvBottomSheet
      open={shouldShowBottomSheet}
      onDismiss={closeBottomSheet}
      testID="bottom-sheet-switch-options"
      label="More Actions"
      header={
        <View style={a.px12}>
          <SheetTitle title="More Actions" isCentred />
        </View>
      }
    >
      {OPTIONS.filter(({hiddenBy}) => !hidden[hiddenBy]).map(({id, label, Icon}) => (
        <Card
          key={id}
          id={id}
          testID={`option-${id}`}
          isActionable
          onPress={handlePress}
          style={styles.option}
        >
          <View style={[a.flexRowVerticalCenter, a.gap16]}>
            <View style={styles.icon}>
              <Icon width={25} height={25} />
            </View>
            <KvSize16Weight520>{label}</KvSize16Weight520>
          </View>
        </Card>
      ))}
    </KvBottomSheet>
  );
}

const styles = StyleSheet.create({
  option: {paddingHorizontal: 20, paddingVertical: 10},
  icon: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.gray_50,
  },
});
