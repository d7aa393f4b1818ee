import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {Remark} from '#/components/primary/vantile/layout/Remark';

/** After three tries the investor is sent to customer support. */
export const hasTriedEnough = (retryCount: number) => retryCount > 2;

export const AuditTransactionFailure = ({
  failedOfferings,
  retryCount,
}: {
  failedOfferings: string[];
  retryCount: number;
}) => (
  <View style={[atomicStyles.alignCenter, atomicStyles.px20, atomicStyles.gap24]}>
    <Image source={imageAssets.flyingActiveImage} resizeMode="contain" style={{width: 225, height: 193}} />
    <Remark isCentred>
      {hasTriedEnough(retryCount)
        ? 'Oops, retry did not work. Please reach out to customer support to raise a concern.'
        : ` Withdrawal request for all ${failedOfferings.length} plans has failed.`}
    </Remark>
  </View>
);
