import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ArrowDown} from '#/components/icons/ArrowDown';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {MutualFundIcon} from '#/components/icons/MutualFundIcon';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {SwitchCards} from '#/components/primary/vantile/choices/SwitchCards';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {FundLogo} from '#/features/funds/components/FundLogo';
import type {SwitchCartPair} from '../records';

type Props = {
  pair: SwitchCartPair;
  chooseSource: () => void;
  /** Only once there is a fund to leave. */
  chooseTarget?: () => void;
  /** On grey, and without the controls at the right. */
  isInSheet?: boolean;
  /** Stands beside the arrow. */
  children?: ReactNode;
};

/** The two funds of a pair, with an arrow from one to the other. */
export function PairCards({pair, chooseSource, chooseTarget, isInSheet = false, children}: Props) {
  const {withdrawal, investment} = pair;
  const sides = [
    {
      id: 'from',
      fund: withdrawal,
      logo: withdrawal?.logo,
      prompt: 'Choose an invested fund to switch from',
      choose: chooseSource,
    },
    {
      id: 'to',
      fund: investment,
      logo: investment?.amc_logo,
      prompt: 'Choose a new fund to switch with',
      choose: chooseTarget,
    },
  ];
  const cards = sides.map(({id, fund, logo, prompt, choose}) => ({
    id,
    logo: fund?.fund_scheme_id ? <FundLogo uri={logo} size={30} /> : <MutualFundIcon />,
    primaryText: (
      <KvSize15Weight440 isParagraph color={fund ? TypographyColors.bold : TypographyColors.low_contrast}>
        {fund?.name ?? prompt}
      </KvSize15Weight440>
    ),
    onPrimaryClick: choose,
    textInput: choose && !isInSheet ? <Control id={id} isChosen={!!fund} onPress={choose} /> : undefined,
  }));
  const arrow = (
    <View style={[styles.arrowRow, isInSheet ? atomicStyles.bgGray100 : atomicStyles.bgWhite]}>
      <ArrowDown width={14} height={14} fill={baseColors.gray_500} />
      <View style={[styles.line, isInSheet && {backgroundColor: baseColors.gray_300}]} />
      {children}
    </View>
  );
  return (
    <View>
      <SwitchCards cards={cards} customDivider={arrow} isDarkGrayBackground={isInSheet} />
    </View>
  );
}

const Control = ({id, isChosen, onPress}: {id: string; isChosen: boolean; onPress: () => void}) => (
  <KvPressable
    role="button"
    aria-label={isChosen ? 'Change fund' : undefined}
    testID={`button-switch-${id}`}
    onPress={onPress}
    style={styles.control}
  >
    {isChosen ? (
      <ChevronRight />
    ) : (
      <KvSize15Weight520 color={TypographyColors.primary}>Select</KvSize15Weight520>
    )}
  </KvPressable>
);

const styles = StyleSheet.create({
  arrowRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 24,
    paddingLeft: 27,
    paddingRight: 16,
  },
  line: {flex: 1, height: 1, marginLeft: 13, backgroundColor: baseColors.gray_100},
  control: {height: 42, minWidth: 32, paddingRight: 4, alignItems: 'flex-end', justifyContent: 'center'},
});
