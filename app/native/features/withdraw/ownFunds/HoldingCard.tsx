import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import type {Drawn} from '#/components/primary/vantile/drawn';
import {KvSize16Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {FundCard} from '#/features/funds/components/FundCard';
import {useAppSelector} from '#/state/store';
import {rupees} from '../amounts';
import type {WithdrawHolding} from '../records';
import {BlackCrossIcon} from './BlackCrossIcon';
import {CardNote} from './CardNote';
import {disabledReasonOf} from './holdings';
import {WithdrawLabel} from './WithdrawLabel';

type Props = {
  holding: WithdrawHolding;
  label?: string;
  nameLines?: number;
  /** Gives way to the reason why the holding can't be chosen. */
  note?: Drawn;
  onPress: (holding: WithdrawHolding) => void;
};

export function HoldingCard({holding, label, nameLines, note, onPress}: Props) {
  const reason = useAppSelector(state => disabledReasonOf(state.withdrawMf, holding));
  return (
    <View style={a.mb12}>
      <FundCard
        testID={`card-fund-${holding.scheme_code}`}
        name={holding.scheme_name}
        nameLines={nameLines}
        logo={holding.fund_scheme.logo_url}
        label={<WithdrawLabel text={label} />}
        value={
          holding.net_current_value ? (
            <KvSize16Weight520 color={reason ? TypographyColors.weak : undefined}>
              {rupees(holding.net_current_value)}
            </KvSize16Weight520>
          ) : undefined
        }
        disabled={!!reason}
        isLightBackground={!!reason}
        bottomInfo={
          reason ? <CardNote icon={<BlackCrossIcon fillColor={baseColors.gray_500} />} text={reason} /> : note
        }
        onCardPress={() => onPress(holding)}
      />
    </View>
  );
}
