import {StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {usePlanList} from '#/features/portfolio/hooks';
import {getOfferingName} from '#/features/portfolio/wealth/plans';
import {useAppSelector} from '#/state/store';
import type {Holding} from '../holdings/rows';

export type FolioChoice = {instrumentName: string; instrumentData: readonly Holding[]};

type Props = {
  isShowMfFolioList: boolean;
  setShowListOfSameInstrumentModal: (isShown: boolean) => void;
  instrument: FolioChoice;
  onInstrumentPress: (folio: Holding) => void;
};

/** Asks which folio to open, for a fund with several. */
export function MfFolioList({
  isShowMfFolioList,
  setShowListOfSameInstrumentModal,
  instrument: {instrumentName, instrumentData},
  onInstrumentPress,
}: Props) {
  function choose(folio: Holding) {
    setShowListOfSameInstrumentModal(false);
    onInstrumentPress(folio);
  }
  return (
    <KvBottomSheet
      open={isShowMfFolioList}
      onDismiss={() => setShowListOfSameInstrumentModal(false)}
      testID="bottomsheet-mf-list"
      label={instrumentName}
      header={
        <View style={atomicStyles.px12}>
          <SheetTitle title={instrumentName} isCentred>
            Select a portfolio to continue
          </SheetTitle>
        </View>
      }
    >
      <View style={styles.list}>
        {instrumentData.map((folio, place) => (
          <Folio key={place} folio={folio} onPress={() => choose(folio)} />
        ))}
      </View>
    </KvBottomSheet>
  );
}

function Folio({folio, onPress}: {folio: Holding; onPress: () => void}) {
  const offerings = useAppSelector(state => state.user.offerings);
  const template = usePlanList().find(({code}) => code === folio.offering)?.template_code;
  const Icon = OfferingDescription[template ?? '']?.icon;
  const name = getOfferingName(offerings, template);
  return (
    <KvPressable role="button" testID="mf-folio-list" style={styles.card} onPress={onPress}>
      <View style={[atomicStyles.flexOne, styles.column]}>
        {!!name && (
          <View style={styles.line}>
            {Icon && (
              <View>
                <Icon width={16} height={16} />
              </View>
            )}
            <View style={atomicStyles.flexShrinkOne}>
              <KvSize15Weight520 isParagraph>{name}</KvSize15Weight520>
            </View>
          </View>
        )}
        <KvSize14Weight440 color={TypographyColors.weak}>
          Folio {folio.instrument_account_number}
        </KvSize14Weight440>
      </View>
      <View style={styles.column}>
        <KvSize14Weight440 keepsSize textAlign="right" color={TypographyColors.weak}>
          Current Value
        </KvSize14Weight440>
        <KvSize15Weight520 textAlign="right">
          <SAmount isHumanizedAmount>{folio.current_value}</SAmount>
        </KvSize15Weight520>
      </View>
      <ChevronRight />
    </KvPressable>
  );
}

const styles = StyleSheet.create({
  list: {gap: 10, paddingHorizontal: 16},
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 16,
    borderRadius: 14,
    backgroundColor: baseColors.gray_50,
  },
  column: {gap: 8},
  line: {flexDirection: 'row', alignItems: 'center', gap: 8},
});
