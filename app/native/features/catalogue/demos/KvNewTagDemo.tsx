import {View} from 'react-native';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvNewTag} from '#/components/primary/vantile/KvNewTag';

export const KvNewTagDemo = () => (
  <View style={atomicStyles.flexRow}>
    <KvNewTag
      text="New"
      variant="new"
      shouldShow
      icon={<VoiceRecommended width={12} height={12} fill={baseColors.white} />}
    />
  </View>
);
