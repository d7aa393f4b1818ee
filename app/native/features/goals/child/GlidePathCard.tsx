import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {Dot} from '#/components/primary/vantile/Dot';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Fold} from '../components/Fold';
import type {Stage} from './phases';

const COLLEGE: Stage = {
  color: baseColors.deep_orange,
  when: 'During college',
  name: 'Withdrawal Phase',
  title: 'How it works',
  text: 'We recommend a withdrawal strategy based on your needs and overall portfolio, to ensure you withdraw from the right funds, with lower exit loads and taxes.',
};

/** Lists the plan's phases, and then the years at college. */
export function GlidePathCard({phases}: {phases: Stage[]}) {
  const opened = phases.findIndex(({text}) => text);
  return (
    <View style={[a.bgWhite, a.cardContainer, a.gap8]}>
      <KvSize18Weight600 isParagraph>How does the glide path work?</KvSize18Weight600>
      <Remark>
        Our guided path is your smart plan, reducing equity allocation gradually, so you reach your goal
        worry-free.
      </Remark>
      <View style={a.mt12}>
        {phases.map((phase, place) => (
          <StageRow key={phase.when} {...phase} isOpened={place === opened} />
        ))}
        <StageRow {...COLLEGE} isLast />
      </View>
    </View>
  );
}

const StageRow = ({
  color,
  when,
  name,
  title,
  text,
  isOpened,
  isLast,
}: Stage & {isOpened?: boolean; isLast?: boolean}) => (
  <View style={[a.flexRow, a.gap12]}>
    <View style={[a.alignItemsCenter, a.pt4, a.gap4]}>
      <Dot color={color} />
      {!isLast && <View style={[a.flexOne, a.bgGray300, {width: 1}]} />}
    </View>
    <View style={[a.flexOne, !isLast && a.pb24]}>
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        {when}
      </KvSize14Weight440>
      <View style={[a.mt2, a.mb10]}>
        <KvSize16Weight520 isParagraph>{name}</KvSize16Weight520>
      </View>
      {text ? (
        <Fold isGrey title={title} isOpened={isOpened}>
          <Remark>{text}</Remark>
        </Fold>
      ) : (
        <Remark>{title}</Remark>
      )}
    </View>
  </View>
);
