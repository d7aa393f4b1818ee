import {useState} from 'react';
import {View} from 'react-native';
import {ActiveGrowthStrategy} from '#/components/icons/ActiveGrowthStrategy';
import {MinimumGrowthStrategy} from '#/components/icons/MinimumGrowthStrategy';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvRadioCardGroup,
  type RadioCardOption,
  RadioCardVariants,
} from '#/components/primary/vantile/choices/KvRadioCardGroup';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {DEMO_CAMPAIGN_PAGE} from '#/services/config';

const benefits = [1, 2, 3, 4, 5].map(number => `benefit-${number}`);

const options: RadioCardOption[] = [
  {
    key: 'Key-1',
    label: 'Label-1',
    subLabel: 'Sublabel-1',
    price: 0,
    benefits,
    disabled: true,
    icon: <ActiveGrowthStrategy width={32} height={32} fill="blue" />,
    viewAllBenefitsURL: DEMO_CAMPAIGN_PAGE,
  },
  {
    key: 'Key-2',
    label: 'Label-2',
    subLabel: 'Sublabel-2',
    price: 299,
    benefits: benefits.slice(0, 2),
    disadvantages: ['disadvantage-1'],
    icon: <MinimumGrowthStrategy width={32} height={32} />,
  },
  {
    key: 'Key-3',
    label: 'Label-3',
    subLabel: 'Sublabel-3',
    price: 4999,
    benefits,
    icon: <MinimumGrowthStrategy width={32} height={32} />,
  },
];

/** Secondary cards show the label as an amount in rupees. */
const amounts = options.map(option => ({...option, label: option.price}));

export function KvRadioCardGroupDemo() {
  const [selected, setSelected] = useState<RadioCardOption>({key: '', label: ''});
  return (
    <View style={atomicStyles.gap24}>
      {Object.values(RadioCardVariants).map(variant => (
        <View key={variant}>
          <View style={variant === RadioCardVariants.quaternary && atomicStyles.mb12}>
            <KvSize16Weight520 textTransform="capitalize">Variant - {variant}</KvSize16Weight520>
          </View>
          <KvRadioCardGroup
            options={variant === RadioCardVariants.secondary ? amounts : options}
            selectedOption={selected}
            onClickHandler={setSelected}
            variant={variant}
          />
        </View>
      ))}
    </View>
  );
}
