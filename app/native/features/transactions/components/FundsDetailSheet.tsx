import {View} from 'react-native';
import {ArrowDown} from '#/components/icons/ArrowDown';
import {ErrorTransaction} from '#/components/icons/ErrorTransaction';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {BaseCard} from '#/components/primary/vantile/cards/BaseCard';
import {SwitchCards} from '#/components/primary/vantile/choices/SwitchCards';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountWithComma} from '#/domain/amounts';
import {ERROR, FUNDING_ERROR} from '#/domain/investConstants';
import {FundLogo} from '#/features/funds/components/FundLogo';
import {showMFFactsheet} from '#/features/funds/factsheet';
import type {UserOrder} from '#/features/portfolio/transactionRecords';
import {STATUS_FAILED} from '../constants';
import type {FundOrderLine, TransactionView} from '../view';
import {fundCount, getFundsSheetHeader} from '../wording';
import {StatusLine} from './StatusLine';

type Props = {transaction: TransactionView; open: boolean; onDismiss: () => void};

/** The funds of a transaction, each with its share and what became of it. */
export function FundsDetailSheet({transaction, open, onDismiss}: Props) {
  const title = getFundsSheetHeader(transaction);

  function openFactsheet({fund_scheme, fund_scheme_id}: UserOrder) {
    onDismiss();
    showMFFactsheet({fundCode: String(fund_scheme?.id ?? fund_scheme_id)});
  }

  return (
    <KvBottomSheet
      open={open}
      onDismiss={onDismiss}
      label={title}
      testID="bottom-sheet-all-funds"
      header={
        <View style={atomicStyles.px12}>
          <SheetTitle title={title} isCentred>
            {fundCount(transaction.numberOfFunds)}
          </SheetTitle>
        </View>
      }
    >
      <View style={[atomicStyles.px12, atomicStyles.gap12]}>
        {transaction.fundDetails.map(line => (
          <View key={`${line.fund_scheme_id} ${line.folio_number}`}>
            {line.switch_in ? (
              <SwitchCards
                isDarkGrayBackground
                cards={[cardOf(line), cardOf(line.switch_in)]}
                customDivider={<CustomDivider amount={Number(line.amount)} />}
              />
            ) : (
              <FundLine line={line} label={transaction.transactionType} onPress={() => openFactsheet(line)} />
            )}
          </View>
        ))}
      </View>
    </KvBottomSheet>
  );
}

const cardOf = ({fund_scheme_id, fund_scheme}: UserOrder) => ({
  id: fund_scheme_id ?? undefined,
  logo: <FundLogo uri={fund_scheme?.logo_url} />,
  primaryText: <KvSize15Weight520 isParagraph>{fund_scheme?.name}</KvSize15Weight520>,
});

function FundLine({line, label, onPress}: {line: FundOrderLine; label: string; onPress: () => void}) {
  const amount = Number(line.amount);
  const hasFailed = line.status === ERROR || line.status === FUNDING_ERROR;
  return (
    <BaseCard
      {...cardOf(line)}
      testID={`base-card-${line.fund_scheme_id}`}
      isLightBackground
      shouldCenterAlignText
      onCardPress={onPress}
      label={<KvSize14Weight440 color={TypographyColors.weak}>{label}</KvSize14Weight440>}
      value={amount ? <KvSize16Weight520>₹ {amountWithComma(amount)}</KvSize16Weight520> : null}
      bottomInfo={
        hasFailed ? (
          <StatusLine icon={<ErrorTransaction />}>{line.status_description || STATUS_FAILED}</StatusLine>
        ) : null
      }
    />
  );
}

const CustomDivider = ({amount}: {amount: number}) => (
  <View
    style={[
      atomicStyles.flexRowVerticalCenter,
      atomicStyles.gap8,
      atomicStyles.bgGray50,
      atomicStyles.px24,
      atomicStyles.py10,
    ]}
  >
    <ArrowDown width={14} height={14} fill={baseColors.black} />
    <KvSize14Weight440>{amount ? `Switching ₹ ${amount}` : 'Switching'}</KvSize14Weight440>
  </View>
);
