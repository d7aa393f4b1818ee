import {StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize15Weight460,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {IMAGE_OPACITY} from '#/domain/numbers';
import {type TransferFundRow, transferRowId} from '../funds';

/** The props that the cards of all folios share: `<BaseCard {...transferCardParts(row)} />`. */
export const transferCardParts = (row: TransferFundRow, {isFaded = false, masksFolio = true} = {}) => ({
  id: transferRowId(row),
  shouldCenterAlignText: true,
  logo: <KvAvatar size={40} imageSrc={row.amcImage} imageOpacity={isFaded ? IMAGE_OPACITY : 1} />,
  primaryText: (
    <KvSize15Weight460
      isParagraph
      truncate={2}
      color={isFaded ? TypographyColors.weak : TypographyColors.bold}
    >
      {row.fundName}
    </KvSize15Weight460>
  ),
  bottomInfo: (
    <View style={styles.line}>
      <KvSize14Weight440 color={TypographyColors.weak}>
        <SAmount isHumanizedAmount>{row.currentValue}</SAmount> Available
      </KvSize14Weight440>
      <View style={styles.dot} />
      <KvSize14Weight440 color={TypographyColors.weak}>
        Folio {masksFolio ? `*${row.folioNumber.slice(-4)}` : row.folioNumber}
      </KvSize14Weight440>
    </View>
  ),
});

const styles = StyleSheet.create({
  line: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6},
  dot: {width: 3, height: 3, borderRadius: 2, backgroundColor: baseColors.gray_300},
});
