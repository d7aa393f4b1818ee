import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Accordion} from '#/components/primary/vantile/accordions/Accordion';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize15Weight460,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {WealthAggregate} from '#/features/portfolio/wealth/aggregateWealth';
import {WealthScreenEvents} from '../events';
import {
  type AssetClassReturn,
  SPLIT_TERMS,
  type SplitLine,
  type SplitSection,
  splitSections,
} from './splitSections';

type Props = {
  totalWealth: WealthAggregate;
  /** The rows below XIRR. */
  allocationsList?: readonly AssetClassReturn[];
  hideCTA?: boolean;
};

const QUESTION = 'What are these numbers?';

/** Shows how an amount of wealth is made up. */
export function DetailedInvestmentSplit({totalWealth, allocationsList = [], hideCTA = false}: Props) {
  const [isExplained, setExplained] = useState(false);
  function explain() {
    WealthScreenEvents.onClick.terminologyExplainerClick();
    setExplained(true);
  }
  return (
    <View style={atomicStyles.bgWhite}>
      <Accordion
        itemList={splitSections(totalWealth, allocationsList)}
        renderHeader={section => <Heading section={section} />}
        renderContent={({rows}) => (
          <View style={styles.details}>
            {rows.map(row => (
              <Detail key={row.key} row={row} />
            ))}
          </View>
        )}
      />
      {!hideCTA && (
        <>
          <KvDividerHorizontal />
          <KvButton variant="tertiary" onPress={explain}>
            {QUESTION}
          </KvButton>
        </>
      )}
      <KvBottomSheet
        open={isExplained}
        onDismiss={() => setExplained(false)}
        testID="bottomsheet-numbers-description"
        label={QUESTION}
        header={
          <View style={atomicStyles.px12}>
            <SheetTitle title={QUESTION} />
          </View>
        }
      >
        <Terms />
      </KvBottomSheet>
    </View>
  );
}

const Heading = ({section: {title, value, color, isExpandable}}: {section: SplitSection}) => (
  <View style={[styles.line, atomicStyles.flexWrap, isExpandable && atomicStyles.mr8]}>
    <View style={[atomicStyles.flexGrowOne, atomicStyles.flexShrinkOne]}>
      <KvSize15Weight460 isParagraph>{title}</KvSize15Weight460>
    </View>
    <KvSize15Weight520 color={color}>{value}</KvSize15Weight520>
  </View>
);

const Detail = ({row: {key, title, value, color}}: {row: SplitLine}) => (
  <View testID={key} style={styles.line}>
    <View style={atomicStyles.flexOne}>
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        {title}
      </KvSize14Weight440>
    </View>
    {!!value && <KvSize14Weight520 color={color}>{value}</KvSize14Weight520>}
  </View>
);

const Terms = () => (
  <View style={styles.terms}>
    <KvSize15Weight440 isParagraph>
      These numbers are a comprehensive breakdown of your investments.
    </KvSize15Weight440>
    {Object.entries(SPLIT_TERMS).map(([term, text]) => (
      <View key={term} style={styles.term}>
        <KvSize15Weight520>{term}</KvSize15Weight520>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          {text}
        </KvSize15Weight440>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
  details: {gap: 10},
  terms: {gap: 20, paddingHorizontal: 20},
  term: {gap: 6},
});
