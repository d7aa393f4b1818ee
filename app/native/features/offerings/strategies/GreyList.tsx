import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {Dot} from '#/components/primary/vantile/Dot';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Row = {name: string; value: ReactNode; dot?: string; valueColor?: string};

/** Names with their values, inside a white card. */
export const GreyList = ({rows}: {rows: readonly Row[]}) => (
  <View style={[atomicStyles.bgGray50, atomicStyles.br12, atomicStyles.px12]}>
    {rows.map(({name, value, dot, valueColor}, place) => (
      <View
        key={name}
        style={[
          atomicStyles.flexRowVerticalCenter,
          atomicStyles.gap8,
          atomicStyles.py14,
          place > 0 && atomicStyles.borderTopGray,
        ]}
      >
        {!!dot && <Dot color={dot} />}
        <View style={atomicStyles.flexOne}>
          <KvSize15Weight440 color={TypographyColors.bold}>{name}</KvSize15Weight440>
        </View>
        <KvSize15Weight520 color={valueColor}>{value}</KvSize15Weight520>
      </View>
    ))}
  </View>
);
