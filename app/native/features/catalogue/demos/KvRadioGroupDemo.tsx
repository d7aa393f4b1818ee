import {useState} from 'react';
import {View} from 'react-native';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup, type RadioOption} from '#/components/primary/vantile/choices/KvRadioGroup';
import {
  KvSize16Weight440,
  KvSize16Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

const portfolio = (
  <View>
    <KvSize16Weight520>Core Mutual Fund Portfolio</KvSize16Weight520>
    <View style={atomicStyles.mt18}>
      <KvSize16Weight440 isParagraph>Best equity funds for long term goals</KvSize16Weight440>
    </View>
  </View>
);

const answers: RadioOption[] = [
  {key: 'yes', label: portfolio, subLabel: portfolio, disabled: true, isDivider: true},
  {key: 'no', label: 'No', subLabel: portfolio},
];
const days: RadioOption[] = [
  {key: 'yes', label: 'Today'},
  {key: 'no', label: 'Schedule'},
];
const recommended: RadioOption[] = [{key: 'auto', label: 'Automate Payment'}];
const others: RadioOption[] = [
  {key: 'upi', label: 'UPI'},
  {key: 'net', label: 'Netbanking sasas sasasasa sasasas sass'},
];

export function KvRadioGroupDemo() {
  const [answer, setAnswer] = useState<RadioOption>();
  const [day, setDay] = useState<RadioOption>();
  const [payment, setPayment] = useState<RadioOption>();
  return (
    <View style={atomicStyles.px12}>
      <Heading>Radio card1</Heading>
      <KvRadioGroup options={answers} selectedOption={answer} onClickHandler={setAnswer} />
      <Heading>Radio card2</Heading>
      <KvRadioGroup options={days} selectedOption={day} onClickHandler={setDay} isHorizontal />
      <Heading>Radio card3</Heading>
      <KvRadioGroup
        options={recommended}
        selectedOption={payment}
        onClickHandler={setPayment}
        headerText="Recommended"
        headerIcon={<VoiceRecommended />}
      />
      <View style={atomicStyles.mt24}>
        <KvRadioGroup
          options={others}
          selectedOption={payment}
          onClickHandler={setPayment}
          headerText="Other modes"
        />
      </View>
    </View>
  );
}

const Heading = ({children}: {children: string}) => (
  <View style={atomicStyles.my24}>
    <KvSize25Weight600 color={TypographyColors.gain}>{children}</KvSize25Weight600>
  </View>
);
