import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {BaseCard} from '#/components/primary/vantile/cards/BaseCard';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {pluralizeWord} from '#/domain/utilities';
import {type TransferFundRow, transferRowId} from '../funds';
import {whyFundsNotMovableAnswer} from '../texts';
import {FaqBottomSheet} from './FaqBottomSheet';
import {transferCardParts} from './transferCardParts';

/** The folios that can't be moved. Hidden until somebody opens the list. */
export function NotMovableFunds({rows}: {rows: readonly TransferFundRow[]}) {
  const [isExpanded, setExpanded] = useState(false);
  const [isWhyOpen, setWhyOpen] = useState(false);
  if (!rows.length) return null;
  return (
    <View testID="non-eligible-funds-list">
      <View style={styles.divider}>
        <KvDividerHorizontal
          variant="leftCornerAligned"
          dividerColor={baseColors.gray_300}
          onDividerClick={setExpanded}
        >
          See Not Movable Funds
        </KvDividerHorizontal>
      </View>
      {isExpanded && (
        <>
          <View style={[a.flexRowVerticalCenter, a.px8, a.mb12, a.gap12]}>
            <View style={a.flexOne}>
              <KvSize15Weight520 color={TypographyColors.bold}>
                {`${rows.length} ${pluralizeWord('fund', rows.length)} not movable`}
              </KvSize15Weight520>
            </View>
            <KvPressable role="button" hitSlop={14} onPress={() => setWhyOpen(true)}>
              <KvSize15Weight520 color={TypographyColors.base}>
                <Text style={styles.link}>Why?</Text>
              </KvSize15Weight520>
            </KvPressable>
          </View>
          <View style={styles.panel}>
            {rows.map(row => (
              <BaseCard
                key={transferRowId(row)}
                {...transferCardParts(row, {isFaded: true})}
                testID={`base-card-${transferRowId(row)}`}
                isLightBackground
                disabled
              />
            ))}
          </View>
        </>
      )}
      <FaqBottomSheet
        showFaq={isWhyOpen}
        setshowFaq={setWhyOpen}
        question="Why few funds are not movable?"
        answer={whyFundsNotMovableAnswer}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  divider: {paddingVertical: 32},
  link: {textDecorationLine: 'underline'},
  panel: {gap: 8, padding: 8, borderRadius: 18, backgroundColor: baseColors.gray_200},
});
