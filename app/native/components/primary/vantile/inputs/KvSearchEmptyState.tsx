import {Image, type ImageSourcePropType, View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvSize15Weight440, KvSize15Weight520, TypographyColors} from '../typography';

type Props = {label?: string; subLabel?: string; icon?: ImageSourcePropType};

export function KvSearchEmptyState({label, subLabel, icon}: Props) {
  return (
    <View>
      <View style={[atomicStyles.flexRow, atomicStyles.justifyContentCenter]}>
        <Image source={icon} />
      </View>
      <View style={atomicStyles.mt12} testID="text-search-empty-state-label">
        <KvSize15Weight520 textAlign="center" isParagraph>
          {label}
        </KvSize15Weight520>
      </View>
      <View style={atomicStyles.mt8}>
        <KvSize15Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
          {subLabel}
        </KvSize15Weight440>
      </View>
    </View>
  );
}
