import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvDividerPill} from '#/components/primary/vantile/layout/KvDividerPill';
import {actionTriggered} from '../actionTriggered';

export const KvDividerPillDemo = () => (
  <View style={atomicStyles.centerAlign}>
    <KvDividerPill onPress={actionTriggered}>See other invested funds</KvDividerPill>
  </View>
);
