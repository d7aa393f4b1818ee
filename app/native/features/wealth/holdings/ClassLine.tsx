import {Text} from 'react-native';
import {TypographyColors} from '#/components/primary/vantile/typography';
import {useAppSelector} from '#/state/store';
import type {Holding} from './rows';

/** The names of a holding's asset class and sub-class, for use within a text. */
export function ClassLine({holding: {asset_class, sub_asset_class}}: {holding: Holding}) {
  const labels = useAppSelector(state => state.uds.generalLabels);
  const main = labels.kv_asset_class?.[asset_class ?? ''];
  const kind = labels.kv_sub_asset_class?.[sub_asset_class ?? ''];
  return (
    <>
      {main}
      {!!main && !!kind && <Text style={{color: TypographyColors.light_grey}}>{'\u00a0• '}</Text>}
      {kind}
    </>
  );
}
