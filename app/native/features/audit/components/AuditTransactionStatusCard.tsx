import {Image, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {Dot} from '#/components/primary/vantile/Dot';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {indianClock} from '#/domain/indianTime';
import {TextLink} from './TextLink';

type Props = {
  heading: string;
  /** Shows that this step has been placed. */
  showIcon: boolean;
  createdDate: string | undefined;
  daysToComplete: number;
  expectedCompletionLabel: string;
  title: string;
  subTitle: string;
  ctaLabel?: string;
  ctaHandler?: () => void;
};

const DAY = 'DD MMMM, YYYY';

/** Tells when a step of the order was placed, and when it should be complete. */
export function AuditTransactionStatusCard(props: Props) {
  const {showIcon, ctaLabel} = props;
  const placed = indianClock(props.createdDate);
  return (
    <View style={[atomicStyles.mt24, atomicStyles.gap12]}>
      <View accessible role="heading" style={atomicStyles.px8}>
        <Remark>{props.heading}</Remark>
      </View>
      <View style={[atomicStyles.bgWhite, atomicStyles.cardContainer]}>
        {showIcon && (
          <View style={styles.step}>
            <View style={styles.track}>
              <View style={styles.line} />
            </View>
            <Image source={imageAssets.flyingActiveImage} resizeMode="contain" style={styles.picture} />
          </View>
        )}
        <View style={styles.step}>
          <View style={styles.track}>
            <View style={[styles.ring, showIcon && styles.done]}>
              {showIcon && <Dot size={8} color={baseColors.green_600} />}
            </View>
            <View style={styles.line} />
          </View>
          <View style={[atomicStyles.flexOne, atomicStyles.gap4, atomicStyles.pb24]}>
            <Remark>{placed.format(DAY)}</Remark>
            <KvSize16Weight520 isParagraph>{props.title}</KvSize16Weight520>
            <Remark>{props.subTitle}</Remark>
            {!!ctaLabel && <TextLink onPress={props.ctaHandler}>{ctaLabel}</TextLink>}
          </View>
        </View>
        <View style={styles.step}>
          <View style={styles.track}>
            <View style={styles.ring} />
          </View>
          <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
            <Remark>{placed.add(props.daysToComplete, 'day').format(DAY)}</Remark>
            <KvSize16Weight520 isParagraph>{props.expectedCompletionLabel}</KvSize16Weight520>
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: {flexDirection: 'row', gap: 14},
  track: {width: 18, alignItems: 'center'},
  line: {flex: 1, width: 2, backgroundColor: baseColors.gray_300},
  ring: {
    width: 18,
    height: 18,
    marginVertical: 2,
    borderRadius: 9,
    borderWidth: 2,
    borderColor: baseColors.gray_400,
    alignItems: 'center',
    justifyContent: 'center',
  },
  done: {borderColor: baseColors.green_600, backgroundColor: baseColors.green_200},
  picture: {width: 89, height: 79, marginBottom: 8},
});
