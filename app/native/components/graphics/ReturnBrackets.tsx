/*
 * Draws two circles with an amount in each: a grey one of fixed size for the current value, and an
 * orange one for the future amount. `bracket` takes the measures of one drawing and returns a
 * component that needs only the two amounts. The five exports differ in measures alone, and the
 * orange circle shrinks from the first to the fifth. Choosing among them is left to the caller, as
 * nothing here compares the amounts.
 */
import {useId} from 'react';
import {Circle, LinearGradient, Stop, Svg, Text, TSpan} from 'react-native-svg';
import {amountToString} from '#/domain/amounts';

type Amounts = {currentValue: number; futureAmount: number};

type TextProps = {
  fill: string;
  fontSize: number;
  fontWeight: number;
  letterSpacing: string;
  x: number;
  y: number;
  amount: string;
};

const GraphText = ({amount, ...style}: TextProps) => (
  <Text fontFamily="Inter V" {...style}>
    <TSpan>{amount}</TSpan>
  </Text>
);

type Bracket = {
  height: number;
  /** Where the larger circle stands, and how large it is. */
  x: number;
  /**
   * Both circles are centred on this height.
   */
  y: number;
  /**
   * `x` plus `radius` is 292 in each bracket, as 184 + 108 or 233 + 59, so the right edge stays
   * put. Change the two together.
   */
  radius: number;
  /**
   * The baseline of the text in the grey circle.
   */
  current: number;
  future: {x: number; y: number; fontSize: number; letterSpacing: string};
};

/** What the wealth is, beside what it could have been. */
const bracket = ({height, x, y, radius, current, future}: Bracket) =>
  function ReturnBracket({currentValue, futureAmount}: Amounts) {
    // Gives each drawing its own gradient id, since in a browser ids are shared by the whole page.
    const gradient = useId();
    const text = (amount: number) => amountToString(amount, {withSymbol: true, withSpace: true});
    return (
      <Svg width={329} height={height} viewBox={`0 0 329 ${height}`} fill="none">
        <LinearGradient
          id={gradient}
          gradientUnits="userSpaceOnUse"
          x1={58.604}
          y1={254.674}
          x2={232.897}
          y2={228.751}
        >
          <Stop offset={0} stopColor="#F59524" />
          <Stop offset={1} stopColor="#F7A62C" />
        </LinearGradient>
        <Circle cx={x} cy={y} r={radius} fill={`url(#${gradient})`} stroke="white" strokeWidth={4} />
        <Circle cx={88} cy={y} r={53} fill="#827E7D" stroke="white" strokeWidth={4} />
        <GraphText
          fill="#FFFFFF"
          fontSize={20}
          fontWeight={600}
          letterSpacing="0em"
          x={52}
          y={current}
          amount={text(currentValue)}
        />
        <GraphText fill="#FFFFFF" fontWeight={600} {...future} amount={text(futureAmount)} />
      </Svg>
    );
  };

const large = {fontSize: 25, letterSpacing: '-0.006em'};

/**
 * The circles overlap here: the orange one begins at 184 - 108 = 76, and the grey one reaches 88 +
 * 53 = 141. The grey one is drawn later and so lies on top.
 */
export const FirstBracketReturn = bracket({
  height: 255,
  x: 184,
  y: 122,
  radius: 108,
  current: 129.273,
  future: {...large, x: 160, y: 131.591},
});
export const SecondBracketReturn = bracket({
  height: 212,
  x: 200,
  y: 106,
  radius: 92,
  current: 113.273,
  future: {...large, x: 160, y: 115.591},
});
export const ThirdBracketReturn = bracket({
  height: 190,
  x: 211,
  y: 95,
  radius: 81,
  current: 102.273,
  future: {...large, x: 165, y: 104.591},
});
export const FourthBracketReturn = bracket({
  height: 168,
  x: 222,
  y: 84,
  radius: 70,
  current: 91.2727,
  future: {...large, x: 172, y: 93.5909},
});
/**
 * With the smallest circle, the future amount is set in the same size as the current one.
 */
export const FifthBracketReturn = bracket({
  height: 146,
  x: 233,
  y: 73,
  radius: 59,
  current: 80.2727,
  future: {fontSize: 20, letterSpacing: '0em', x: 196, y: 80.2727},
});
