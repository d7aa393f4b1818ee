import {useNavigation} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {ChevronDown} from '#/components/icons/ChevronDown';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize15Weight440,
  KvSize34Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {WITHDRAW} from '#/domain/accountConstants';
import {amountToString} from '#/domain/amounts';
import {useIsAssisted} from '#/services/experiments';

type Props = {
  /** In rupees. */
  currentValue: number;
  /** The value of what is held through Kovantra; an empty text counts as 0. */
  allInternalWealth: number | string;
  /** The cost of the family's mutual funds. */
  allMFWealth: number;
  navigateToInvest?: () => void;
  amountDescription?: string;
  /** Draws dark text on white and no buttons, instead of white text on the page's gradient. */
  shouldHideInvestButton?: boolean;
  hidePerformanceReporting?: boolean;
  togglePerformanceReporting?: () => void;
};

/** The value of a dashboard's holdings, with buttons to withdraw and invest. */
export function CurrentValueHeroCard({
  currentValue,
  allInternalWealth,
  allMFWealth,
  navigateToInvest,
  amountDescription = 'Total Family Wealth',
  shouldHideInvestButton = false,
  hidePerformanceReporting = false,
  togglePerformanceReporting,
}: Props) {
  const navigation = useNavigation();
  const isAssisted = useIsAssisted();
  const isInvested = Number(allInternalWealth) !== 0;
  const {white, high_contrast, weak} = TypographyColors;
  return (
    <View style={[styles.card, shouldHideInvestButton && atomicStyles.bgWhite]}>
      <View style={[atomicStyles.flexRow, atomicStyles.alignItemsCenter, atomicStyles.gap8]}>
        <KvSize34Weight600 isParagraph color={shouldHideInvestButton ? high_contrast : white}>
          {amountToString(currentValue, {withSpace: true, withSymbol: true})}
        </KvSize34Weight600>
        {allMFWealth > 0 && !hidePerformanceReporting && (
          <KvPressable
            role="button"
            aria-label="Performance"
            testID="performance-reporting-chevron"
            style={styles.chevron}
            onPress={togglePerformanceReporting}
          >
            <ChevronDown fill={shouldHideInvestButton ? baseColors.gray_700 : baseColors.white} />
          </KvPressable>
        )}
      </View>
      <View style={isAssisted ? styles.lastLine : atomicStyles.mt4}>
        <KvSize15Weight440 color={shouldHideInvestButton ? weak : white}>
          {amountDescription}
        </KvSize15Weight440>
      </View>
      {!isAssisted && !shouldHideInvestButton && (
        <View style={styles.buttons}>
          {isInvested && (
            <KvButton
              variant="secondaryWhite"
              testID="button-withdraw"
              additionalStyles={atomicStyles.flexOne}
              onPress={() => navigation.navigate('withdraw_mf', {intent: WITHDRAW})}
            >
              Withdraw
            </KvButton>
          )}
          <KvButton
            variant="tertiaryLight"
            testID="button-invest"
            additionalStyles={atomicStyles.flexOne}
            onPress={navigateToInvest}
          >
            {isInvested ? 'Invest' : 'Start Investing'}
          </KvButton>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {paddingHorizontal: 20, paddingVertical: 16},
  // As wide as the cards below.
  buttons: {flexDirection: 'row', gap: 12, marginTop: 24, marginHorizontal: -8},
  lastLine: {marginTop: 4, marginBottom: 24},
  chevron: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.gray_24,
  },
});
