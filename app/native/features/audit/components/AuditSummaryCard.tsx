import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Accordion} from '#/components/primary/vantile/accordions/Accordion';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvTag} from '#/components/primary/vantile/choices/KvTag';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {fullAmount} from '#/domain/amounts';
import {getAccountTypeByMemberId, getMemberDetailById} from '#/domain/members';
import {AUDIT_TITLE_LENGTH_MINUS} from '#/domain/numbers';
import {capitalizeWords} from '#/domain/utilities';
import {useAppSelector, useRead} from '#/state/store';
import {investorNameOf} from '../account';
import {auditEvents} from '../events';
import type {AuditExitFund, FundUUID, SwitchInFund} from '../records';
import type {SummaryCardDetail} from '../summaryFigures';
import {AmountCard, openFactsheet} from './AmountCard';
import {GrowingList} from './GrowingList';
import {NoteSheet} from './NoteSheet';
import {RecommendedSwitchCard} from './RecommendedSwitchCard';

type CardFund = {amcImage: string; fundName?: string; amount: number; fundId?: number; fundUUID?: FundUUID};

type Props = {
  title: keyof typeof COLOURS;
  investorId: string;
  totalAmount: number;
  detailsForSummaryCard: SummaryCardDetail[];
  /** For a switch these are the exits, each shown with the liquid fund of its fund house. */
  funds: CardFund[] | AuditExitFund[];
  switchInFunds?: Record<string, SwitchInFund>;
  /** Without it there is no bank row. */
  bank?: {name?: string | null; number?: string};
};

const COLOURS = {
  switching: TypographyColors.weak,
  exiting: TypographyColors.withdraw,
  reinvesting: TypographyColors.gain,
};

/** The card for one step of the order, such as selling or buying. */
export function AuditSummaryCard(props: Props) {
  const {title, investorId, totalAmount, detailsForSummaryCard, funds, switchInFunds, bank} = props;
  const [isListOpen, setIsListOpen] = useState(false);
  const name = useAppSelector(state => investorNameOf(state, investorId));
  const picture = useAppSelector(state => getMemberDetailById(state, investorId)?.profile_image);
  const accountType = useRead(() => getAccountTypeByMemberId(investorId));
  const heading = capitalizeWords(title);
  const plural = funds.length > 1 ? 's' : '';

  function openList() {
    auditEvents.auditSummary.onclick('Recommended Fund List PV', {
      fund_list_type: title.slice(0, -AUDIT_TITLE_LENGTH_MINUS),
    });
    setIsListOpen(true);
  }

  return (
    <View testID={`audit-summary-${title}`} style={[atomicStyles.bgWhite, atomicStyles.cardRadius]}>
      <View style={[atomicStyles.flexRow, atomicStyles.pa16, atomicStyles.gap12]}>
        <View testID="card-audit-summary-name" style={[atomicStyles.flexOne, atomicStyles.gap8]}>
          <KvSize15Weight520 color={COLOURS[title]}>{heading}</KvSize15Weight520>
          <KvSize25Weight600>{fullAmount(totalAmount)}</KvSize25Weight600>
          <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.flexWrap, atomicStyles.gap6]}>
            <Remark>for {name}</Remark>
            {!!accountType && (
              <KvTag variant="light" disabled shouldTransform={false}>
                {accountType}
              </KvTag>
            )}
          </View>
        </View>
        <KvAvatar size={44} imageSrc={picture} displayName={name} />
      </View>
      <Accordion
        itemList={detailsForSummaryCard}
        renderHeader={row => <Head row={row} />}
        renderContent={row => <Parts row={row} />}
      />
      {bank && (
        <View style={[styles.line, atomicStyles.pa16, atomicStyles.borderTopGray]}>
          <View style={atomicStyles.flexShrinkZero}>
            <KvSize15Weight440 color={TypographyColors.base}>
              {title === 'exiting' ? 'Crediting to' : 'Debiting from'}
            </KvSize15Weight440>
          </View>
          <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.flexShrinkOne, atomicStyles.gap6]}>
            <View testID="card-audit-summary-bank-name" style={atomicStyles.flexShrinkOne}>
              <KvSize15Weight520 truncate={1}>{bank.name || '-'}</KvSize15Weight520>
            </View>
            <View>
              <KvSize15Weight520>{bank.number}</KvSize15Weight520>
            </View>
          </View>
        </View>
      )}
      <View style={atomicStyles.borderTopGray}>
        <KvButton variant="tertiary" testID={`audit-summary-screen-button-${title}`} onPress={openList}>
          {`View ${funds.length} Fund${plural}`}
        </KvButton>
      </View>
      <NoteSheet
        open={isListOpen}
        onDismiss={() => setIsListOpen(false)}
        title={heading}
        text={`${funds.length} mutual fund${plural}`}
      >
        <GrowingList<CardFund | AuditExitFund>
          rows={funds}
          renderRow={fund => (
            <View testID="recommended-reinvest-funds">
              {'amount' in fund ? (
                <AmountCard
                  id="recommend-reinvest"
                  isLightBackground
                  fund={fund}
                  action={heading}
                  amount={fund.amount}
                  onCardPress={() => {
                    setIsListOpen(false);
                    openFactsheet(fund);
                  }}
                />
              ) : (
                <RecommendedSwitchCard exitFund={fund} switchInFund={switchInFunds?.[fund.amcCode]} />
              )}
            </View>
          )}
        />
      </NoteSheet>
    </View>
  );
}

const UNKNOWN = 'Unable to load';

const Head = ({row: {title, figure, error, isExpandable = true}}: {row: SummaryCardDetail}) => (
  <View style={[styles.line, isExpandable && atomicStyles.pr8]}>
    <KvSize15Weight440 isParagraph color={TypographyColors.base}>
      {title}
    </KvSize15Weight440>
    <View>
      {error ? (
        <KvSize15Weight440 color={TypographyColors.weak}>{UNKNOWN}</KvSize15Weight440>
      ) : (
        <KvSize15Weight520>{fullAmount(figure)}</KvSize15Weight520>
      )}
    </View>
  </View>
);

const Parts = ({row}: {row: SummaryCardDetail}) => (
  <View style={[atomicStyles.borderTopGray100, atomicStyles.pt12, atomicStyles.gap8]}>
    {row.body.map(({name, amount, error}) => (
      <View key={name} style={styles.line}>
        <Remark>{name}</Remark>
        <Remark>{error ? UNKNOWN : fullAmount(amount)}</Remark>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: {...atomicStyles.flexRowVerticalCenter, justifyContent: 'space-between', gap: 12},
});
