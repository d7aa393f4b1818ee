import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {ZeroStateEntryCard} from '#/components/primary/vantile/cards/ZeroStateEntryCard';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {InsightEvents} from '#/features/dashboards/events';
import {ExplainerSheet} from '#/features/dashboards/insights/ExplainerSheet';
import {useWealthData} from '#/features/portfolio/hooks';
import {StatementsPages, statementsActions} from '#/features/transactions/statementsSlice';
import {useAppDispatch} from '#/state/store';
import {WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

/** Explains how a withdrawal can save tax. Investors can also get a statement of the tax that they saved. */
export function TaxAdvisory(props: WidgetProps) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const hasInvested = useWealthData().allInternalWealth !== 0;
  const [isOpen, setIsOpen] = useState(false);

  function explain() {
    InsightEvents.onClick.taxOptimiseCard();
    setIsOpen(true);
  }
  function openStatement() {
    dispatch(statementsActions.changePage({page: StatementsPages.TAX_STATEMENT}));
    navigation.navigate('summary_screen');
  }

  return (
    <WidgetFrame {...props} testID="advisory-tax-advisory-spot" title="Tax Advisory">
      <View style={[a.flexRow, a.gap12]}>
        <ZeroStateEntryCard
          sharesRow
          testID="card-withdraw-mf"
          illustration={imageAssets.addMoreFunds}
          imageStyle={styles.picture}
          title={hasInvested ? 'Tax-optimised \n withdrawal' : 'Tax-optimised withdrawal'}
          description={
            hasInvested
              ? 'Lose less to taxes and capital gains while withdrawing.'
              : 'Reduce your capital gains tax while withdrawing'
          }
          ctaLabel={hasInvested ? 'See How' : 'How does it work?'}
          ctaNavigation={explain}
        />
        {hasInvested && (
          <ZeroStateEntryCard
            sharesRow
            testID="tax-saving-statement"
            illustration={imageAssets.taxStatement}
            imageStyle={styles.picture}
            title={'Tax savings \nstatement'}
            description="View tax saving statement for your Kovantra account"
            ctaLabel="Generate"
            ctaNavigation={openStatement}
          />
        )}
      </View>
      <TaxOptimizedModal open={isOpen} onDismiss={() => setIsOpen(false)} />
    </WidgetFrame>
  );
}

const TaxOptimizedModal = (sheet: {open: boolean; onDismiss: () => void}) => (
  <ExplainerSheet {...sheet} title="How does tax-optimised withdrawal work?">
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      Kovantra TidewiseTM algorithm is designed to reduce your taxes by taking advantage of tax offsetting
      provisions in the Income Tax Rules.
    </KvSize15Weight440>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      Our algorithm adjusts the permitted types of gains in some funds against losses in others, reducing your
      overall tax liability.
    </KvSize15Weight440>
  </ExplainerSheet>
);

const styles = StyleSheet.create({picture: {width: 100, height: 75}});
