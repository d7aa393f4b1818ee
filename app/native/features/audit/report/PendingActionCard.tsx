import {StyleSheet, View} from 'react-native';
import {Accordion} from '#/components/primary/vantile/accordions/Accordion';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {PendingAction} from '../selectors';
import {AccountRows} from './AccountRows';
import {InvestorName} from './InvestorLine';

type Props = {
  pendingActionsSummary: PendingAction[];
  exitAmount: number;
  totalWealth: number;
  /** The unhealthy share of the portfolio. */
  progressPercent: string;
};

export function PendingActionCard({
  pendingActionsSummary: actions,
  exitAmount,
  totalWealth,
  progressPercent,
}: Props) {
  const isAlone = actions.length === 1;
  const sole = isAlone && actions[0]?.accounts.length === 1 ? actions[0] : undefined;
  return (
    <View style={[a.cardRadius, a.bgWhite]}>
      <View testID="card-action-investor-name" style={[a.pa16, a.gap8]}>
        <KvSize15Weight440
          isParagraph
          color={TypographyColors.weak}
        >{`Action required for ${sole?.investorName ?? ''}`}</KvSize15Weight440>
        <KvSize25Weight600 isParagraph>
          <SAmount isHumanizedAmount>{exitAmount}</SAmount>
        </KvSize25Weight600>
        <View style={styles.track}>
          <View style={[styles.fill, {width: `${Math.min(Number(progressPercent), 100)}%`}]} />
        </View>
        {/* Separate texts, so that a narrow screen doesn't break the amount in two. */}
        <View style={[a.flexRow, a.flexWrap]}>
          <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
            {'from your mutual fund wealth of '}
          </KvSize14Weight440>
          <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
            <SAmount isHumanizedAmount>{totalWealth}</SAmount>
          </KvSize14Weight440>
        </View>
      </View>
      {!sole && (
        <Accordion
          itemList={actions.map(action => ({
            ...action,
            key: action.investorId,
            isExpandable: !isAlone,
            showContent: isAlone,
          }))}
          renderHeader={({investorId, investorName, exitAmount: amount}) => (
            <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.gap8, !isAlone && a.pr8]}>
              <InvestorName name={investorName} memberId={investorId} testID="text-pending-card-name" />
              <View style={a.flexShrinkZero}>
                <KvSize15Weight520>
                  <SAmount isHumanizedAmount>{amount}</SAmount>
                </KvSize15Weight520>
              </View>
            </View>
          )}
          renderContent={({accounts}) => <AccountRows accounts={accounts} />}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {height: 12, borderRadius: 6, overflow: 'hidden', backgroundColor: baseColors.gray_100},
  fill: {height: 12, borderRadius: 6, backgroundColor: baseColors.red_600},
});
