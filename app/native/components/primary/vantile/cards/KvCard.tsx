import type {ReactNode} from 'react';
import {StyleSheet, type TextStyle, View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvPressable} from '../buttons/KvPressable';
import {KvSize14Weight440, KvSize15Weight440, KvSize16Weight520, TypographyColors} from '../typography';

type KvCardData = {
  /** Ends the test id. */
  id?: number | string;
  onClick?: () => void;
  testID?: string;
  title?: string;
  description?: string;
  /** Stands in a circle at the left. */
  startIcon?: ReactNode;
  /** A small one after the time. */
  endIcon?: ReactNode;
  time?: string;
  accountName?: string;
  residentType?: string;
  bankDetails?: string;
  /** It has been read: dimmer, and without the dot. */
  cardReadStatusFlag?: boolean;
  textTransform?: TextStyle['textTransform'];
};

/** A notification. */
export function KvCard({data}: {data: KvCardData}) {
  const {id = 0, testID = 'KV-CARD', cardReadStatusFlag: isRead = false, startIcon, endIcon} = data;
  const noteColor = isRead ? TypographyColors.low_contrast : TypographyColors.weak;
  return (
    <KvPressable
      role="button"
      testID={`${testID}-${id}`}
      onPress={() => data.onClick?.()}
      style={[atomicStyles.cardRadius, atomicStyles.px12, atomicStyles.py14, atomicStyles.bgWhite]}
    >
      <View style={atomicStyles.flexRow}>
        {startIcon ? (
          <View style={[styles.startIconStyle, atomicStyles.mr10]}>
            {!isRead && (
              <View role="img" aria-label="Unread" testID="unread-dot" style={styles.unreadEllipseStyle} />
            )}
            {startIcon}
          </View>
        ) : null}
        <View style={atomicStyles.flexOne}>
          <View style={[atomicStyles.flexRow, atomicStyles.justifyContentSpaceBetween]}>
            <View style={[atomicStyles.flexOne, styles.titleStyle]}>
              <KvSize16Weight520
                color={isRead ? TypographyColors.weak : TypographyColors.high_contrast}
                textTransform={data.textTransform}
                truncate={1}
                isParagraph
              >
                {data.title}
              </KvSize16Weight520>
            </View>
            <View style={[atomicStyles.flexRow, atomicStyles.ml6]}>
              <View style={atomicStyles.mt6}>
                <KvSize14Weight440 color={noteColor}>{data.time}</KvSize14Weight440>
              </View>
              {endIcon ? <View style={[atomicStyles.ml2, atomicStyles.mt7]}>{endIcon}</View> : null}
            </View>
          </View>
          <View style={atomicStyles.mt4}>
            <KvSize15Weight440 color={noteColor} isParagraph>
              {data.description}
            </KvSize15Weight440>
          </View>
        </View>
      </View>
      <Foot data={data} color={noteColor} />
    </KvPressable>
  );
}

function Foot({data: {accountName, residentType, bankDetails}, color}: {data: KvCardData; color: string}) {
  if (!accountName && !residentType && !bankDetails) return null;
  return (
    <>
      <View style={styles.dividerStyle} />
      <View style={atomicStyles.flexRow}>
        <View testID="card-account-name" style={styles.labelStyle}>
          <KvSize14Weight440 color={color} truncate={1}>
            {accountName}
          </KvSize14Weight440>
        </View>
        {accountName && residentType ? <View style={styles.seperatorStyle} /> : null}
        <KvSize14Weight440 color={color}>{residentType}</KvSize14Weight440>
        {bankDetails && (accountName || residentType) ? (
          <View testID="card-bank-details" style={styles.seperatorStyle} />
        ) : null}
        <KvSize14Weight440 color={color}>{bankDetails}</KvSize14Weight440>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  startIconStyle: {
    width: 44,
    height: 44,
    borderRadius: 33,
    borderWidth: 1,
    borderColor: baseColors.gray_100,
    backgroundColor: baseColors.white,
    alignItems: 'center',
    justifyContent: 'center',
  },
  unreadEllipseStyle: {
    position: 'absolute',
    top: 33,
    left: 33,
    width: 8,
    height: 8,
    borderRadius: 8,
    backgroundColor: baseColors.blue_600,
    zIndex: 1,
  },
  titleStyle: {maxWidth: 215},
  labelStyle: {maxWidth: 149},
  dividerStyle: {borderTopWidth: 1, borderTopColor: baseColors.gray_200, marginTop: 10, marginBottom: 18},
  seperatorStyle: {
    width: 3,
    height: 3,
    marginHorizontal: 6,
    marginTop: 5,
    backgroundColor: baseColors.gray_300,
  },
});
