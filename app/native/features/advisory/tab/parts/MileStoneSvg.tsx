import {useId} from 'react';
import {Circle, G, LinearGradient, Path, Rect, Stop, Svg, Text, TSpan} from 'react-native-svg';
import {CRORE, LAKH, type Milestone, START} from '#/features/portfolio/insights/insightConstants';
import {getNextMilestoneInWords, isMilestoneComplete, trimData} from '#/features/portfolio/insights/insights';

const SHIELD =
  'M18.3 1.3C21 4 26 5.5 31.3 5.6V17.5C31.3 25.5 25.5 30.8 18.3 33.3C11 30.8 5.3 25.5 5.3 17V5.6C10.5 5.5 15.6 4 18.3 1.3z';
const RIM =
  'M19 0C22 3 28 4.5 34 4.5V17C34 26 27 32 19 35C11 32 4 26 4 17V4.5C10 4.5 16 3 19 0zM19 3.6C22 5.9 26.5 7 31.2 7.2V17C31.2 24.4 25.5 29.4 19 32C12.5 29.4 6.8 24.4 6.8 17V7.2C11.5 7 16 5.9 19 3.6z';

/** The letters on the ribbon as outlines, each with its width. Positions are relative to the letter's top left corner. */
const LETTERS: Record<string, {width: number; d: string}> = {
  A: {width: 4.3, d: 'M1.6 0h1.1l1.6 5.2H3.15L2.8 4.1H1.5L1.15 5.2H0zM2.15 1.35l-.4 1.8h.8z'},
  C: {
    width: 3.7,
    d: 'M3.7 1.75H2.6C2.5 1.2 2.3.95 1.95.95C1.4.95 1.15 1.5 1.15 2.6S1.4 4.25 1.95 4.25C2.3 4.25 2.5 4 2.6 3.45H3.7C3.6 4.65 2.95 5.3 1.95 5.3C.7 5.3 0 4.3 0 2.6S.7-.1 1.95-.1C2.95-.1 3.6.55 3.7 1.75z',
  },
  E: {width: 3.25, d: 'M0 0h3.2v1H1.1v1.1H3v1H1.1v1.1h2.15v1H0z'},
  H: {width: 3.8, d: 'M0 0h1.1v2.05h1.6V0h1.1v5.2H2.7V3.05H1.1V5.2H0z'},
  K: {width: 4, d: 'M0 0h1.1v2.1L2.6 0h1.3L2.1 2.45L4 5.2H2.65L1.35 3.25l-.25.35v1.6H0z'},
  L: {width: 3.1, d: 'M0 0h1.1v4.2h2v1H0z'},
  O: {
    width: 4,
    d: 'M2-.1C3.3-.1 4 .9 4 2.6S3.3 5.3 2 5.3S0 4.3 0 2.6S.7-.1 2-.1zM2 .95C1.4.95 1.15 1.5 1.15 2.6S1.4 4.25 2 4.25S2.85 3.7 2.85 2.6S2.6.95 2 .95z',
  },
  R: {
    width: 3.9,
    d: 'M0 0h2C3.1 0 3.75.6 3.75 1.6C3.75 2.3 3.45 2.8 2.9 3.05L3.9 5.2H2.7L1.8 3.25H1.1V5.2H0zM1.1.95v1.4h.8C2.35 2.35 2.6 2.1 2.6 1.65S2.35.95 1.9.95z',
  },
  S: {
    width: 3.45,
    d: 'M3.3 1.55H2.25C2.2 1.1 2 .95 1.7.95C1.35.95 1.15 1.15 1.15 1.4C1.15 1.75 1.5 1.9 2.15 2.1C3 2.35 3.45 2.8 3.45 3.65C3.45 4.65 2.75 5.3 1.7 5.3S0 4.7 0 3.65H1.05C1.05 4.15 1.3 4.4 1.75 4.4C2.15 4.4 2.4 4.2 2.4 3.85C2.4 3.5 2.1 3.35 1.5 3.15C.6 2.9.1 2.4.1 1.5C.1.55.75-.1 1.7-.1C2.7-.1 3.3.5 3.3 1.55z',
  },
};
const LETTER_GAP = 0.55;
const WORD_TOP = 26.9;
const MIDDLE = 19;

function place(word: string) {
  const letters = [...word.toUpperCase()].flatMap(letter => LETTERS[letter] ?? []);
  const width = letters.reduce((sum, letter) => sum + letter.width + LETTER_GAP, -LETTER_GAP);
  let x = MIDDLE - width / 2;
  return letters.map(letter => {
    const placed = {d: letter.d, x};
    x += letter.width + LETTER_GAP;
    return placed;
  });
}

const reached = {
  face: '#FFE4C9',
  rim: '#FF5400',
  tail: '#C6E1FF',
  ribbon: [
    {y: 34, colour: '#C4E0FF'},
    {y: 24, colour: '#EAF7FF'},
  ],
  number: '#EC6D2C',
  word: '#4D7199',
} as const;

const pending = {
  face: '#F1F1F1',
  rim: '#E2E2E2',
  tail: '#F1F1F1',
  ribbon: [
    {y: 10, colour: '#E9E9E9'},
    {y: 0, colour: '#F4F4F4'},
  ],
  number: '#B4B4B4',
  word: '#A1A1A1',
} as const;

/** The milestone's number, moved a little to the right by a space if it has one digit. */
function numberText(item: Milestone, word: string) {
  const number = trimData(item);
  return word === LAKH || word === CRORE || number.length === 2 ? ` ${number}` : number;
}

/** A milestone of wealth: in colour once the investor has reached it. */
export function MileStoneSvg({item, wealthValue}: {item: Milestone; wealthValue: number}) {
  const gradient = useId();
  const word = getNextMilestoneInWords(item);
  if (word === START) return <StartingGate />;
  const colours = isMilestoneComplete(wealthValue, item) ? reached : pending;
  const [from, to] = colours.ribbon;
  return (
    <Svg width={38} height={35} viewBox="0 0 38 35" fill="none">
      <LinearGradient id={gradient} gradientUnits="userSpaceOnUse" x1={19} y1={from.y} x2={19} y2={to.y}>
        <Stop offset={0} stopColor={from.colour} />
        <Stop offset={1} stopColor={to.colour} />
      </LinearGradient>
      <G>
        <Path d={SHIELD} fill={colours.face} />
        <Path d={RIM} fillRule="evenodd" fill={colours.rim} />
        <Path d="M0 25H10V33H0L2 29z" fill={colours.tail} />
        <Path d="M38 25H28V33H38L36 29z" fill={colours.tail} />
        <Rect x={4} y={24} width={30} height={10} fill={`url(#${gradient})`} />
        <Text
          fill={colours.number}
          fontFamily="Noto Serif"
          fontSize={18}
          fontWeight={600}
          letterSpacing="0.016em"
        >
          <TSpan x={9.50444} y={20.984}>
            {/* SVG drops normal spaces at the start of a text, so use non-breaking ones. */}
            {numberText(item, word).replaceAll(' ', '\u00a0')}
          </TSpan>
        </Text>
        <G fill={colours.word} fillRule="evenodd">
          {place(word).map(({d, x}) => (
            <Path key={x} d={d} transform={`translate(${x} ${WORD_TOP})`} />
          ))}
        </G>
      </G>
    </Svg>
  );
}

/** The picture for the start of the journey. */
const StartingGate = () => (
  <Svg width={35} height={35} viewBox="0 0 35 35" fill="none">
    <Path
      d="M4.9 11.3h2.2v1H4.9zM4.9 14h2.2v1H4.9zM27.9 11.3h2.2v1h-2.2zM27.9 14h2.2v1h-2.2z"
      fill="#5D5D5D"
    />
    <Path d="M3.7.4L10.6 2.7L3.7 5z" fill="#EC6D2C" />
    <Path d="M2.8 0H3.7V7.1H2.8z" fill="#A4BEDB" />
    <Path d="M31.3.4L24.4 2.7L31.3 5z" fill="#EC6D2C" />
    <Path d="M31.3 0H32.2V7.1H31.3z" fill="#A4BEDB" />
    <Path d="M7 33L10.8 24H24.2L28 33z" fill="#C6E1FF" />
    <Path d="M1.6 7.1H4.9V33H1.6zM30.1 7.1H33.4V33H30.1z" fill="#919191" />
    <Rect x={7.1} y={10.4} width={20.8} height={5.5} fill="#FF8B8B" />
    <Circle cx={17.5} cy={13.125} r={4.375} fill="#FFE4C9" />
    <Path
      d="M17.5 10.13L18.23 12.11L20.35 12.2L18.69 13.51L19.26 15.55L17.5 14.38L15.74 15.55L16.31 13.51L14.65 12.2L16.77 12.11z"
      fill="#EC6D2C"
    />
  </Svg>
);
