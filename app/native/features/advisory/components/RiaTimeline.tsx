import {View} from 'react-native';
import {GreenTick} from '#/components/icons/GreenTick';
import {GreyDot} from '#/components/icons/GreyDot';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSize16Weight520, TypographyColors} from '#/components/primary/vantile/typography';

type Props = {timelineContent: readonly {content: string; isComplete: boolean}[] | null};

/** The steps to the direct plan, with a tick for each that is done. */
export const RiaTimeline = ({timelineContent}: Props) =>
  timelineContent && (
    <View style={[a.bgWhite, a.br14, a.pa24]}>
      {timelineContent.map(({content, isComplete}, place) => {
        const isLast = place === timelineContent.length - 1;
        const borderColor = isComplete ? baseColors.green_600 : baseColors.gray_200;
        return (
          <View key={content} style={[a.flexRow, a.gap16]}>
            <View style={a.alignItemsCenter}>
              <View testID={isComplete ? 'GreenDot' : 'GreyDot'} style={a.py2}>
                {isComplete ? <GreenTick /> : <GreyDot />}
              </View>
              {!isLast && <View style={[a.flexOne, a.borderSolid, {width: 1, borderColor}]} />}
            </View>
            <View style={[a.flexOne, !isLast && a.pb32]}>
              <KvSize16Weight520
                isParagraph
                color={isComplete ? TypographyColors.low_contrast : TypographyColors.base}
              >
                {content}
              </KvSize16Weight520>
            </View>
          </View>
        );
      })}
    </View>
  );
