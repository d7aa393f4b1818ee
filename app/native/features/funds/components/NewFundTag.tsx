import {View} from 'react-native';
import {NewStar} from '#/components/icons/NewStar';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';

/** Marks a fund that is new to a running SIP. */
export const NewFundTag = () => (
  <View style={atomicStyles.flexRowVerticalCenter}>
    <NewStar />
    <View style={atomicStyles.mt2}>
      <KvSize14Weight440 color={TypographyColors.weak}> New</KvSize14Weight440>
    </View>
  </View>
);
