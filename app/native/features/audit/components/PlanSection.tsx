import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvSize18Weight600} from '#/components/primary/vantile/typography';

/** A plan's name and sum, above its funds. */
export const PlanSection = ({name, sum, children}: {name: string; sum: string; children: ReactNode}) => (
  <View style={[atomicStyles.mt24, atomicStyles.gap8]}>
    <View style={[atomicStyles.px8, atomicStyles.pb4]}>
      {!!name && <KvSize18Weight600 isParagraph>{name}</KvSize18Weight600>}
      <Remark>{sum}</Remark>
    </View>
    {children}
  </View>
);
