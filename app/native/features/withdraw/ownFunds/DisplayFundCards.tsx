import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {withdrawStyles} from '#/components/primary/vantile/withdrawStyles';
import {currencyFormatter} from '#/domain/amounts';
import {FundCard} from '#/features/funds/components/FundCard';
import {getFundSchemeCount} from '../cart';
import {MINIMUM_CART_QUANTITY} from '../constants';
import type {WithdrawCartEntry} from '../records';
import {CardNote} from './CardNote';
import {availableText} from './fundAmount';
import {keyOf} from './holdings';

type Handler = (entry: WithdrawCartEntry) => void;

type Props = {
  withdrawFunds: readonly WithdrawCartEntry[];
  /** Called when a fund's amount is pressed. */
  onClickOnFund: Handler;
  gotoWithdrawalFactsheet: Handler;
  onRemove: Handler;
};

export function DisplayFundCards({withdrawFunds, onClickOnFund, gotoWithdrawalFactsheet, onRemove}: Props) {
  const schemeCounts = getFundSchemeCount(withdrawFunds);
  return (
    <View style={a.gap12}>
      {withdrawFunds.map((entry, place) => (
        <FundCard
          key={keyOf(entry)}
          id={entry.fund_scheme_id}
          testID={`card-withdraw-fund-amount-${place}`}
          name={entry.name}
          logo={entry.logo}
          label={
            <KvSize14Weight440 color={TypographyColors.weak} textAlign="right">
              Withdrawing
            </KvSize14Weight440>
          }
          value={
            <KvPressable
              role="button"
              testID={`textinput-customise-amount-${place}`}
              hitSlop={12}
              onPress={() => onClickOnFund(entry)}
              style={[withdrawStyles.fundAmountUnderline, a.pb4]}
            >
              <KvSize16Weight520>{`₹\u00a0${currencyFormatter(entry.amount)}`}</KvSize16Weight520>
            </KvPressable>
          }
          bottomInfo={
            <CardNote
              text={availableText(entry)}
              folio={schemeCounts[entry.fund_scheme_code] === 1 ? undefined : entry.folio_number}
            />
          }
          isSwipeEnabled
          showAnimation={place === 0}
          onCardRightSwipe={() => onRemove(entry)}
          onLogoClick={() => gotoWithdrawalFactsheet(entry)}
          onPrimaryClick={() => gotoWithdrawalFactsheet(entry)}
        />
      ))}
      {withdrawFunds.length <= MINIMUM_CART_QUANTITY && (
        <View style={[a.alignItemsCenter, a.gap12, a.py24, a.px8]}>
          <Image
            source={imageAssets.addMoreFunds}
            resizeMode="contain"
            style={withdrawStyles.zeroStateImage}
          />
          <KvSize15Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
            You can add multiple funds to withdraw from
          </KvSize15Weight440>
        </View>
      )}
    </View>
  );
}
