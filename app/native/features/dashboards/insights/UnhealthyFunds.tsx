import {View} from 'react-native';
import {ErrorTransaction} from '#/components/icons/ErrorTransaction';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {FundCard} from '#/features/funds/components/FundCard';
import {NewFundTag} from '#/features/funds/components/NewFundTag';
import {showMFFactsheet} from '#/features/funds/factsheet';
import type {UserOrder} from '#/features/portfolio/transactionRecords';

type Props = {heading: string; orders: readonly UserOrder[]; onWhy: () => void};

/** The SIP orders that are unhealthy for the same reason. */
export function UnhealthyFunds({heading, orders, onWhy}: Props) {
  if (!orders.length) return null;
  return (
    <View testID="unhealthy-funds" style={a.gap12}>
      <View style={[a.flexRowVerticalCenter, a.gap8, a.px8]}>
        <ErrorTransaction />
        <View accessible role="heading" style={a.flexOne}>
          <KvSize16Weight520 isParagraph>{heading}</KvSize16Weight520>
        </View>
        <KvPressable role="button" hitSlop={12} onPress={onWhy}>
          <KvSize14Weight440 color={TypographyColors.weak} textDecorationLine="underline">
            Why?
          </KvSize14Weight440>
        </KvPressable>
      </View>
      {orders.map((order, place) => (
        <Order key={place} {...order} />
      ))}
    </View>
  );
}

function Order({amount, fund_scheme: fund, sipHealthNewFund}: UserOrder) {
  const classes = [fund?.asset_class?.name, fund?.sub_asset_class?.name].filter(Boolean).join(' • ');
  const openFactsheet = fund?.id ? () => showMFFactsheet({fundCode: String(fund.id)}) : undefined;
  return (
    <FundCard
      name={fund?.name}
      logo={fund?.logo_url}
      label={<KvSize12Weight400 color={TypographyColors.weak}>Investing</KvSize12Weight400>}
      value={
        <KvSize15Weight520>
          <SAmount>{amount}</SAmount>
        </KvSize15Weight520>
      }
      bottomInfo={
        classes || sipHealthNewFund ? (
          <View style={[a.flexOne, a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.gap12]}>
            <KvSize14Weight440 truncate={1} color={TypographyColors.weak}>
              {classes}
            </KvSize14Weight440>
            {!!sipHealthNewFund && <NewFundTag />}
          </View>
        ) : undefined
      }
      onCardPress={openFactsheet}
    />
  );
}
