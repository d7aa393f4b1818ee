import {useState} from 'react';
import {Image, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {kvLightColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {BaseCard, type BaseCardProps, type SwipeHandle} from '#/components/primary/vantile/cards/BaseCard';
import {CardsList} from '#/components/primary/vantile/cards/CardsList';
import {SwitchCards} from '#/components/primary/vantile/choices/SwitchCards';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight460,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {currencyFormatter} from '#/domain/amounts';
import {thinSpace} from '#/domain/offeringConstants';
import {FundCardInput} from '../FundCardInput';
import {samplePicture} from '../samples';

const cardClicked = (id?: string | number) => KvAlert({title: 'card clicked', message: JSON.stringify(id)});
const swipedRight = (handle: SwipeHandle) =>
  KvAlert({title: 'swiped right', message: JSON.stringify(handle), handleAccept: handle.close});

const fundName = (lines = 0) => (
  <KvSize15Weight460 isParagraph truncate={lines}>
    Nippon India Gold Savings Fund (G)
  </KvSize15Weight460>
);

const value = <KvSize15Weight520 textAlign="right">₹{'\u00a0'}25,000</KvSize15Weight520>;

const fund: BaseCardProps = {
  logo: <Image source={samplePicture} style={{width: 36, height: 36}} />,
  label: (
    <KvPressable role="button" onPress={() => cardClicked()}>
      <KvSize14Weight440 color={TypographyColors.weak} textAlign="right">
        Investing
      </KvSize14Weight440>
    </KvPressable>
  ),
  onCardRightSwipe: swipedRight,
};

const cards: BaseCardProps[] = [
  {
    id: 'test',
    primaryText: <KvSize15Weight460 isParagraph>abc</KvSize15Weight460>,
    value,
    isSwipeEnabled: true,
    onCardPress: cardClicked,
    isLightBackground: true,
    disabled: true,
  },
  {
    id: 'test',
    primaryText: fundName(),
    value,
    isSwipeEnabled: true,
    onCardPress: cardClicked,
    showAnimation: true,
  },
  {
    id: 'test0',
    primaryText: fundName(),
    value,
    bottomInfo: (
      <KvSize14Weight440 color={TypographyColors.weak}>
        Minimum investment amount ₹{'\u00a0'}1,000
      </KvSize14Weight440>
    ),
    isSwipeEnabled: true,
    showAnimation: true,
  },
  {
    id: 'test1',
    primaryText: fundName(1),
    secondaryText: <KvSize15Weight440 color={TypographyColors.weak}>4 Mutual funds</KvSize15Weight440>,
    value,
    isSwipeEnabled: true,
  },
];

const inputs = [
  {id: 'test2', color: undefined},
  {id: 'test3', color: kvLightColors.delete},
  {id: 'test4', color: kvLightColors.blue},
];

const listed = [1, 2, 3, 4, 5].map(id => ({...fund, id, primaryText: fundName(), value}));

const rupees = (amount: number) => `₹${thinSpace}${currencyFormatter(amount)}`;

export function CardsScreen() {
  const [amounts, setAmounts] = useState<Record<string, string>>({
    test2: rupees(1000),
    test3: rupees(2000),
    test4: rupees(3000),
  });
  function change(text: string, id = '') {
    KvAlert({
      title: 'card clicked',
      message: JSON.stringify(`data: ${text}: textInput: ${JSON.stringify(amounts)}`),
    });
    setAmounts({...amounts, [id]: text});
  }
  return (
    <View style={atomicStyles.gap12}>
      {cards.map((card, index) => (
        <BaseCard key={index} {...fund} {...card} />
      ))}
      {inputs.map(({id, color}) => (
        <BaseCard
          key={id}
          {...fund}
          id={id}
          primaryText={fundName(2)}
          textInput={<FundCardInput id={id} value={amounts[id]} onChange={change} customInputColor={color} />}
        />
      ))}
      <View>
        <CardsList cards={listed} isSwipeEnabled onCardRightSwipe={swipedRight} />
      </View>
      <View>
        <SwitchCards cards={listed.slice(0, 2)} />
      </View>
    </View>
  );
}
