import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize18Weight600} from '#/components/primary/vantile/typography';

export const SectionHeading = ({children}: {children: string}) => (
  <View accessible role="heading" style={[a.px8, a.mt32, a.mb16]}>
    <KvSize18Weight600>{children}</KvSize18Weight600>
  </View>
);
