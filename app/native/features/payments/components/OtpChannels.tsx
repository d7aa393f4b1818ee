import {useState} from 'react';
import {View} from 'react-native';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {OTP_CHANNEL} from '#/domain/accountConstants';
import {ChoiceLabel} from './ChoiceLabel';

const WHY = 'Why is this recommended?';

export type Channel = {key: string; title: string; value: string; disabled?: boolean};

type Contacts = {numberForOtp?: string | null; emailForOtp?: string | null; blockNumberOTP?: boolean};

export const channelsOf = ({numberForOtp, emailForOtp, blockNumberOTP}: Contacts): Channel[] =>
  [
    {
      key: OTP_CHANNEL.PHONE_NUMBER,
      title: 'Get OTP via Mobile',
      value: numberForOtp ?? '',
      disabled: blockNumberOTP,
    },
    {key: OTP_CHANNEL.EMAIL, title: 'Get OTP via Email', value: emailForOtp ?? ''},
  ].filter(({value}) => value !== '');

type Props = {
  channels: Channel[];
  recommended?: string | null;
  selected?: Channel;
  onSelect: (channel: Channel) => void;
};

/** Where a one-time password can be sent. */
export function OtpChannels({channels, recommended, selected, onSelect}: Props) {
  const [isWhyOpen, setWhyOpen] = useState(false);
  const options = channels.map(channel => ({
    ...channel,
    label: <ChoiceLabel title={channel.title} description={channel.value} isDisabled={channel.disabled} />,
    ...(channel.disabled && {subLabel: 'SMS not supported', isDivider: true}),
  }));
  const first = options.filter(({key}) => key === recommended);
  const others = options.filter(({key}) => key !== recommended);
  const group = {selectedOption: selected, onClickHandler: onSelect};

  if (!first.length) return <KvRadioGroup {...group} options={options} />;
  return (
    <View>
      <KvRadioGroup
        {...group}
        options={first}
        headerText="Recommended"
        headerIcon={<VoiceRecommended fill={baseColors.gradient_color_start} />}
      />
      <KvPressable
        role="button"
        hitSlop={12}
        style={[atomicStyles.alignSelfStart, atomicStyles.mx8, atomicStyles.mt4, atomicStyles.mb32]}
        onPress={() => setWhyOpen(true)}
      >
        <KvSize15Weight520 color={TypographyColors.primary}>{WHY}</KvSize15Weight520>
      </KvPressable>
      {others.length > 0 && <KvRadioGroup {...group} options={others} headerText="Other options" />}
      <KvBottomSheet open={isWhyOpen} onDismiss={() => setWhyOpen(false)} label={WHY}>
        <View style={[atomicStyles.px20, atomicStyles.pt10, atomicStyles.pb40, atomicStyles.gap12]}>
          <View accessible role="heading">
            <KvSize20Weight600 isParagraph>{WHY}</KvSize20Weight600>
          </View>
          <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
            This will ensure that your request is processed successfully and you receive the full withdrawal
            amount.
          </KvSize15Weight440>
        </View>
      </KvBottomSheet>
    </View>
  );
}
