import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {BaseCard, type BaseCardProps} from './BaseCard';
import {baseCardStyles} from './baseCardStyles';
import {listCorners} from './listCorners';

type ListedCard = Pick<
  BaseCardProps,
  'id' | 'logo' | 'primaryText' | 'secondaryText' | 'label' | 'value' | 'bottomInfo'
>;

type Props = Pick<BaseCardProps, 'isSwipeEnabled' | 'onCardRightSwipe'> & {cards?: ListedCard[]};

/** Cards in one rounded block, with a line between them. */
export const CardsList = ({cards = [], isSwipeEnabled = false, onCardRightSwipe}: Props) =>
  cards.map(({id, logo, primaryText, secondaryText, label, value, bottomInfo}, index) => (
    <View key={id ?? index}>
      <BaseCard
        id={id}
        logo={logo}
        primaryText={primaryText}
        secondaryText={secondaryText}
        label={label}
        value={value}
        bottomInfo={bottomInfo}
        isSwipeEnabled={isSwipeEnabled}
        onCardRightSwipe={onCardRightSwipe}
        customBorder={listCorners(index, cards.length)}
      />
      {index < cards.length - 1 && (
        <View style={[baseCardStyles.dimensions, atomicStyles.px12]}>
          <View style={baseCardStyles.bottomInfo} />
        </View>
      )}
    </View>
  ));
