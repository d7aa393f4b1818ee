import {StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {ErrorSolid} from '#/components/icons/ErrorSolid';
import {ErrorTransaction} from '#/components/icons/ErrorTransaction';
import {GreenTick} from '#/components/icons/GreenTick';
import {ProcessingTransaction} from '#/components/icons/ProcessingTransaction';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {getCardTypeTextColor} from '#/components/primary/vantile/cards/getCardTypeTextColor';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize10Weight520,
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {INVESTMENT, WITHDRAWAL} from '#/domain/accountConstants';
import {formatInIndia} from '#/domain/indianTime';
import {FUNDING_ERROR, PARTIALLY_SCUCCESSFUL} from '#/domain/investConstants';
import {pluralizeWord} from '#/domain/utilities';
import {useRead} from '#/state/store';
import {EXTEND_SIP_INFO, PAY_NOW_PENDING_PAYMENT_INFO, RETRY_NOW_INFO, SIP_HEALTH_STATUS} from '../constants';
import type {TransactionListItem} from '../groups';
import {getPlanName} from '../view';
import {StatusLine} from './StatusLine';

const NOTICES = [EXTEND_SIP_INFO, PAY_NOW_PENDING_PAYMENT_INFO, SIP_HEALTH_STATUS];

type Props = {item: TransactionListItem; testID: string; onPress: () => void};

export function TransactionStatusCard({item, testID, onPress}: Props) {
  const {offering, completionDate, totalFunds, transactionType, amount} = item;
  const planName = useRead(() => getPlanName(offering));
  const [month, day] = formatInIndia(completionDate, 'MMM D')?.split(' ') ?? [];
  const hasColor = transactionType === INVESTMENT || transactionType === WITHDRAWAL;
  return (
    <KvPressable role="button" testID={testID} onPress={onPress} style={styles.card}>
      <View style={styles.row}>
        <View style={styles.calendar}>
          <KvSize10Weight520 color={TypographyColors.loss}>{month?.toUpperCase()}</KvSize10Weight520>
          <KvSize16Weight520>{day}</KvSize16Weight520>
        </View>
        <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
          <KvSize15Weight520 isParagraph>{planName}</KvSize15Weight520>
          <KvSize14Weight440
            color={TypographyColors.weak}
          >{`${totalFunds} Mutual ${pluralizeWord('Fund', totalFunds)}`}</KvSize14Weight440>
        </View>
        <View style={[atomicStyles.alignItemsEnd, atomicStyles.gap8]}>
          <View style={atomicStyles.flexRowVerticalCenter}>
            <KvSize14Weight440
              color={hasColor ? getCardTypeTextColor(transactionType) : TypographyColors.weak}
            >
              {transactionType}
            </KvSize14Weight440>
            <ChevronRight width={12} height={12} />
          </View>
          <KvSize16Weight520>
            <SAmount>{amount}</SAmount>
          </KvSize16Weight520>
        </View>
      </View>
      {!!item.status && (
        <View style={[atomicStyles.borderTopGray100, atomicStyles.mt12, atomicStyles.pt10]}>
          <Note {...item} />
        </View>
      )}
    </KvPressable>
  );
}

function Note({status, inProgress, displayStatus}: TransactionListItem) {
  if (displayStatus === FUNDING_ERROR) return <StatusLine icon={<ErrorSolid />}>{RETRY_NOW_INFO}</StatusLine>;
  if (inProgress) return <StatusLine icon={<ProcessingTransaction />}>{status}</StatusLine>;
  if (NOTICES.includes(status)) return <StatusLine icon={<ErrorSolid />}>{status}</StatusLine>;
  const Icon = status === PARTIALLY_SCUCCESSFUL ? GreenTick : ErrorTransaction;
  return <StatusLine icon={<Icon width={16} height={16} />}>{status}</StatusLine>;
}

const styles = StyleSheet.create({
  card: {...atomicStyles.bgWhite, ...atomicStyles.cardRadius, padding: 12, marginBottom: 12},
  row: {flexDirection: 'row', alignItems: 'center', gap: 10},
  calendar: {
    ...atomicStyles.bgGray100,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 8,
  },
});
