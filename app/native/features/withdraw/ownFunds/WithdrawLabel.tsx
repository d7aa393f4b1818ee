import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';

export const WithdrawLabel = ({text = 'Withdrawable'}: {text?: string}) => (
  <View style={[a.flexRowVerticalCenter, a.gap4]}>
    <KvSize14Weight440 color={TypographyColors.weak} textAlign="right">
      {text}
    </KvSize14Weight440>
    <ChevronRight width={12} height={12} />
  </View>
);
