import {ScrollView, View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {mouseDrag} from '../mouseDrag';
import {KvRadioCard, type RadioCardOption, RadioCardVariants} from './KvRadioCard';

export {type RadioCardOption, RadioCardVariants};

type Props<Option> = {
  options?: readonly Option[];
  selectedOption?: {key: string};
  onClickHandler: (option: Option) => void;
  variant?: RadioCardVariants;
};

/** One of a few options, each drawn as a card. The parent keeps the choice. */
export function KvRadioCardGroup<Option extends RadioCardOption>({
  options = [],
  selectedOption,
  onClickHandler,
  variant = RadioCardVariants.primary,
}: Props<Option>) {
  const isColumn = variant === RadioCardVariants.quaternary;
  const cards = options.map((option, place) => (
    <View key={option.key} style={!(isColumn && place === 0) && atomicStyles.mt12}>
      <KvRadioCard
        item={option}
        isChecked={option.key === selectedOption?.key}
        onClickHandler={onClickHandler}
        variant={variant}
      />
    </View>
  ));
  if (isColumn) return <View role="radiogroup">{cards}</View>;
  // Cards that are wider than the screen together are reached by a swipe.
  return (
    <ScrollView
      {...mouseDrag}
      horizontal
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      style={atomicStyles.flexZero}
      contentContainerStyle={[
        atomicStyles.flexGrowOne,
        atomicStyles.justifyContentSpaceBetween,
        variant === RadioCardVariants.tertiary && atomicStyles.gap12,
      ]}
    >
      {cards}
    </ScrollView>
  );
}
