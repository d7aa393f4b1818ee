import {Fragment, type ReactNode} from 'react';
import {BaseCard, type BaseCardProps} from '../cards/BaseCard';
import {listCorners} from '../cards/listCorners';

type ListedCard = Pick<
  BaseCardProps,
  'id' | 'logo' | 'primaryText' | 'onPrimaryClick' | 'bottomInfo' | 'textInput'
>;

type Props = Pick<
  BaseCardProps,
  'isSwipeEnabled' | 'isDarkGrayBackground' | 'isLightBackground' | 'showAnimation'
> & {cards?: ListedCard[]; customDivider?: ReactNode};

/** The fund that is left and the one that takes its place. */
export const SwitchCards = ({
  cards = [],
  isSwipeEnabled = false,
  isDarkGrayBackground = false,
  isLightBackground = false,
  showAnimation = false,
  customDivider = null,
}: Props) =>
  cards.map(({id, logo, primaryText, onPrimaryClick, bottomInfo, textInput}, index) => (
    <Fragment key={id ?? index}>
      <BaseCard
        id={id}
        logo={logo}
        primaryText={primaryText}
        onPrimaryClick={onPrimaryClick}
        bottomInfo={bottomInfo}
        textInput={textInput}
        isSwipeEnabled={isSwipeEnabled}
        isLightBackground={isLightBackground}
        isDarkGrayBackground={isDarkGrayBackground}
        showAnimation={showAnimation && !!id}
        shouldCenterAlignText
        customBorder={listCorners(index, cards.length)}
      />
      {index < cards.length - 1 && customDivider}
    </Fragment>
  ));
