import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {ShieldZap} from '#/components/icons/ShieldZap';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvCard} from '#/components/primary/vantile/cards/KvCard';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {thinSpace} from '#/domain/offeringConstants';

const updated = {title: 'CAS Uploaded', description: 'Updated your external investments.', time: '12 min'};

const cards = [
  {
    startIcon: <ShieldZap />,
    title: 'Life Insurance Due',
    description: `Payment due of ₹${thinSpace}10,000 to Sample Life Insurance`,
    time: '7 min',
    answer: 'clicked card1',
  },
  {
    startIcon: <ShieldZap />,
    title: 'Add Mobile Number',
    description: 'Secure your Kovantra account.',
    time: '12 min',
    answer: 'clicked card2',
  },
  {startIcon: <ShieldZap />, ...updated, answer: 'clicked card2'},
  {...updated, answer: 'clicked card2'},
];

export const KvCardDemo = () => (
  <View>
    {cards.map(({answer, ...card}, index) => (
      <View key={index} style={atomicStyles.my8}>
        <KvCard
          data={{
            ...card,
            testID: `CARD-${index}`,
            cardReadStatusFlag: true,
            endIcon: <ChevronRight width={10} height={10} />,
            onClick: () => KvAlert({title: answer}),
          }}
        />
      </View>
    ))}
  </View>
);
