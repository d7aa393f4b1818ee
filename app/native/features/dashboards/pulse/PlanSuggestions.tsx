import {useNavigation} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {HomeStackCard} from '#/features/wealth/components/HomeStackCard';
import {useAppSelector} from '#/state/store';

/** A row for each of these plans that is on offer. It opens the plan's introduction. */
export function PlanSuggestions({codes}: {codes: readonly string[]}) {
  const navigation = useNavigation();
  const templates = useAppSelector(({user}) => user.offerings)?.filter(({code}) => codes.includes(code));
  if (!templates?.length) return null;
  return (
    <View style={styles.rows}>
      {templates.map(({code, name}, place) => {
        const Icon = OfferingDescription[code]?.icon;
        return (
          <View key={code} style={place > 0 && a.borderTopGray}>
            <HomeStackCard
              testID={`pulse-plan-${code}`}
              item={{
                startIcon: Icon && <Icon width={16} height={16} />,
                text: name ?? '',
                value: 'Explore',
                endIcon: <ChevronRight fill={baseColors.gray_500} />,
              }}
              hasWeakValue
              hasBorderRadius
              onClick={() => navigation.navigate('plan_intro', {templateCode: code})}
            />
          </View>
        );
      })}
    </View>
  );
}

// The rows have their own padding, so they extend to the edges of their card.
const styles = StyleSheet.create({rows: {marginHorizontal: -16, marginVertical: -12}});
