import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {PPGStar} from '#/components/icons/PPGStar';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {
  type AmountLabel,
  displayHumanizedAmount,
  outcomeVerb,
  PPG_CALCULATOR,
  type YearsLabel,
  yearsCode,
} from './calculator';

const size = (amount: number) => displayHumanizedAmount(Math.abs(amount));

type Props = {amount: AmountLabel; years: YearsLabel; isTaxTab: boolean};

export function FDvsPPGBreakDown({amount, years, isTaxTab}: Props) {
  const {fd, ppg} = PPG_CALCULATOR[`${amount}:${years}`];
  return (
    <View testID="fd-vs-ppg-breakdown" style={[a.px20, a.pt8, a.gap12]}>
      <View accessible role="heading">
        <KvSize20Weight600 isParagraph>PPG vs FD</KvSize20Weight600>
      </View>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {`A one time investment of ${amount} after an investment period of ${years.toLowerCase()} ${outcomeVerb(isTaxTab)}`}
      </KvSize15Weight440>
      <View style={a.mt8}>
        <View style={styles.highlight} />
        <Row fd="FD" ppg="PPG" icon={<PPGStar />} line={1} />
        {!isTaxTab && (
          <Row
            label={`After ${yearsCode(years)}`}
            fd={size(fd.maturity_amount)}
            ppg={size(ppg.maturity_amount)}
            line={3}
          />
        )}
        <Row label="TDS" fd={`- ${size(fd.upfont_tax_loss)}`} ppg={size(ppg.upfont_tax_loss)} line={1} />
        <Row
          label="Tax on Withdrawal"
          fd={`- ${size(fd.withdrawal_tax)}`}
          ppg={`- ${size(ppg.withdrawal_tax)}`}
          line={3}
        />
        {isTaxTab ? (
          <Row
            label="Total tax"
            fd={<SAmount isHumanizedAmount>{fd.total_tax}</SAmount>}
            ppg={<SAmount isHumanizedAmount>{ppg.total_tax}</SAmount>}
          />
        ) : (
          <Row label="Net Gains" fd={<Gains {...fd} />} ppg={<Gains {...ppg} />} />
        )}
      </View>
      {isTaxTab && (
        <KvSize12Weight400 color={TypographyColors.weak}>Assumed tax rate of 30%.</KvSize12Weight400>
      )}
    </View>
  );
}

const Gains = ({net_gains, net_gains_percentage}: {net_gains: number; net_gains_percentage: string}) => (
  <>
    {`${displayHumanizedAmount(net_gains)}  `}
    <KvSize12Weight400 color={TypographyColors.gain}>{`(${net_gains_percentage})`}</KvSize12Weight400>
  </>
);

type RowProps = {
  label?: string;
  fd: ReactNode;
  ppg: ReactNode;
  icon?: ReactNode /** The width of the line below. */;
  line?: number;
};

const Row = ({label, fd, ppg, icon, line = 0}: RowProps) => (
  <View
    style={[a.flexRowVerticalCenter, a.py14, {borderBottomWidth: line, borderColor: baseColors.gray_200}]}
  >
    <View style={a.flexOne}>
      <KvSize14Weight440 isParagraph truncate={2} color={TypographyColors.weak}>
        {label}
      </KvSize14Weight440>
    </View>
    <View style={styles.cell}>
      <KvSize14Weight520 isParagraph textAlign="center">
        {fd}
      </KvSize14Weight520>
    </View>
    <View style={styles.cell}>
      {icon}
      <KvSize14Weight520 isParagraph textAlign="center">
        {ppg}
      </KvSize14Weight520>
    </View>
  </View>
);

const COLUMN = '35%';

const styles = StyleSheet.create({
  cell: {width: COLUMN, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4},
  highlight: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    width: COLUMN,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: baseColors.gradient_color_start,
    backgroundColor: baseColors.gradient_color_start_opacity_10,
  },
});
