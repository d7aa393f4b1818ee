import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {Dot} from '#/components/primary/vantile/Dot';
import {
  KvSize12Weight400,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountToString} from '#/domain/amounts';

type Props = {
  title: string;
  color: string;
  amount: number;
  breakdown: readonly {label: string; amount: number}[];
  description: string;
  testID: string;
};

const rupees = (amount: number) => amountToString(amount, {withSymbol: true, precision: 2, withSpace: true});

/** One part of the family's wealth, and what it consists of. */
export const Breakdown = ({title, color, amount, breakdown, description, testID}: Props) => (
  <View testID={testID} style={a.gap12}>
    <View style={[a.flexRowVerticalCenter, a.gap8, a.px8]}>
      <Dot color={color} />
      <View accessible role="heading" style={a.flexOne}>
        <KvSize18Weight600 isParagraph>{title}</KvSize18Weight600>
      </View>
      {amount > 0 ? (
        <KvSize18Weight600 isParagraph>{rupees(amount)}</KvSize18Weight600>
      ) : (
        <KvSize15Weight440 color={TypographyColors.weak}>Not tracked</KvSize15Weight440>
      )}
    </View>
    <View style={[a.cardContainer, a.bgWhite, a.gap14]}>
      {breakdown.map(part => (
        <View key={part.label} style={[a.flexRow, a.justifyContentSpaceBetween]}>
          <View style={styles.label}>
            <KvSize15Weight440 isParagraph color={TypographyColors.base}>
              {part.label}
            </KvSize15Weight440>
          </View>
          <KvSize15Weight520 isParagraph>{rupees(part.amount)}</KvSize15Weight520>
        </View>
      ))}
      {!!description && (
        <View style={breakdown.some(part => part.amount > 0) && [a.pt14, a.borderTopGray100]}>
          <KvSize12Weight400 isParagraph color={TypographyColors.low_contrast}>
            {description}
          </KvSize12Weight400>
        </View>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({label: {width: '60%'}});
