import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {auditEvents} from '../events';
import {healthDimensionList} from '../reasons';

type Props = {showDimensionInfo: boolean; onDimensionInfoClose: () => void};

/** The nine parameters that funds are judged by. */
export function DimensionInfoModal({showDimensionInfo, onDimensionInfoClose}: Props) {
  useEffect(() => {
    if (showDimensionInfo) auditEvents.healthReportParameters.onLoad();
  }, [showDimensionInfo]);
  const heading = (
    <View style={[a.pt8, a.pb16]}>
      <KvSize20Weight600 isParagraph textAlign="center">
        Parameters
      </KvSize20Weight600>
    </View>
  );
  return (
    <KvBottomSheet
      open={showDimensionInfo}
      onDismiss={onDimensionInfoClose}
      label="Parameters"
      header={heading}
    >
      <View style={[a.px20, a.gap24]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          We analyse the mutual funds in your family’s portfolio, evaluating them across nine critical
          parameters to assess overall Portfolio Health.
        </KvSize15Weight440>
        {healthDimensionList.map(({dimension, description}, index) => (
          <View key={dimension} style={[a.flexRow, a.gap12]}>
            <View style={styles.badge}>
              <KvSize14Weight520>{index + 1}</KvSize14Weight520>
            </View>
            <View style={[a.flexOne, a.gap4]}>
              <KvSize16Weight520 isParagraph>{dimension}</KvSize16Weight520>
              <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
                {description}
              </KvSize14Weight440>
            </View>
          </View>
        ))}
      </View>
    </KvBottomSheet>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.gray_100,
  },
});
