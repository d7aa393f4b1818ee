import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {KvSize16Weight460, TypographyColors} from '#/components/primary/vantile/typography';
import {useColumnSize} from '#/platform/column';

type Props = {label: string; count: number; onChange: (count: number) => void};

export function KidsRow({label, count, onChange}: Props) {
  const {width} = useColumnSize();
  return (
    <View
      style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.bgWhite, a.cardRadius, a.pl16, a.pr8]}
    >
      <KvSize16Weight460 color={TypographyColors.bold}>{label}</KvSize16Weight460>
      <KvSegmentControl
        testID="tab-item"
        tabs={['0', '1', '2', '3']}
        currentIndex={count}
        onChange={onChange}
        containerWidth={width / 2}
        marginVertical={8}
        segmentedControlBackgroundColor={baseColors.gray_100}
        activeSegmentBackgroundColor={baseColors.white}
      />
    </View>
  );
}
