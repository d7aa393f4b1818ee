import {StyleSheet, View} from 'react-native';
import {Path, Svg} from 'react-native-svg';
import {RingDot} from '#/components/icons/RingDot';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SupportedColors} from '#/components/primary/vantile/chartColors';
import {
  KvSize12Weight400,
  KvSize14Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {humanizeAmount} from '#/domain/amounts';
import {Caption} from './InsightCard';
import type {YearOfJourney} from './journey';

const RISING = 'M1 7.5l3-3 1.7 1.7L9 3M6.3 3H9v2.7';
const FALLING = 'M1 2.5l3 3 1.7-1.7L9 7M6.3 7H9V4.3';

/** One financial year in the timeline. */
export function JourneyYearRow({
  year,
  status,
  returns = 0,
  xirr,
  markers,
  isLast,
}: YearOfJourney & {isLast: boolean}) {
  const isLoss = returns < 0;
  const color = isLoss ? TypographyColors.loss : TypographyColors.gain;
  const {value, unit} = humanizeAmount(Math.abs(returns));
  return (
    <View testID="journey-year" style={[a.flexRow, a.gap12]}>
      <View style={a.alignItemsCenter}>
        <RingDot fill={returns ? color : baseColors.gray_400} />
        {!!returns && (
          <View style={styles.arrow}>
            <Svg aria-hidden width={10} height={10} fill="none">
              <Path
                d={isLoss ? FALLING : RISING}
                stroke={baseColors.white}
                strokeWidth={1.2}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            </Svg>
          </View>
        )}
        {!isLast && <View style={styles.connector} />}
      </View>
      <View style={[a.flexOne, a.gap8, !isLast && a.pb24]}>
        <View style={[a.flexRowVerticalCenter, a.gap8]}>
          <KvSize16Weight520 isParagraph>{`FY '${year.slice(0, 5)}${year.slice(-2)}`}</KvSize16Weight520>
          {!!status && (
            <View style={[a.bgGray100, a.br20, a.px8, a.py4]}>
              <KvSize12Weight400 color={TypographyColors.weak}>{status}</KvSize12Weight400>
            </View>
          )}
        </View>
        {!!returns && (
          <View style={styles.figures}>
            <Figure name="Returns:" color={color}>
              {`${isLoss ? '-' : '+'}${value} ${unit}`.trim()}
            </Figure>
            {!!xirr && <Figure name="XIRR:" color={color}>{`${isLoss ? '-' : ''}${Math.abs(xirr)}%`}</Figure>}
          </View>
        )}
        {markers.map(({month, label}, place) => (
          <Caption key={place}>{`${month}: ${label}`}</Caption>
        ))}
      </View>
    </View>
  );
}

const Figure = ({name, color, children}: {name: string; color: string; children: string}) => (
  <Caption>
    {`${name} `}
    <KvSize14Weight520 isParagraph color={color}>
      {children}
    </KvSize14Weight520>
  </Caption>
);

const styles = StyleSheet.create({
  arrow: {position: 'absolute', top: 5, left: 5},
  connector: {flex: 1, width: 2, backgroundColor: SupportedColors.color_3},
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 8,
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: baseColors.gray_50,
  },
});
