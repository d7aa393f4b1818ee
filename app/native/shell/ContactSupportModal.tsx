import {useEffect} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvActionSheet} from '#/components/primary/vantile/sheets/KvActionSheet';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {openUrl} from '#/platform/links';
import {freshChatApp} from '#/services/analytics/chat';
import {commonTrackEventApp} from '#/services/analytics/events';
import {SUPPORT_EMAIL, SUPPORT_PHONE, SUPPORT_WHATSAPP, socialMediaLinks} from '#/services/config';
import {useAppSelector} from '#/state/store';

type Channel = {
  id: string;
  channel: string;
  label: string;
  description?: string;
  open: (whatsappText: string) => void;
};

const channels: Channel[] = [
  {
    id: 'chat-with-us',
    channel: 'chat',
    label: 'Chat with Us',
    open: () => freshChatApp.showConversations(),
  },
  {
    id: 'call-now',
    channel: 'call',
    label: 'Call Now',
    description: SUPPORT_PHONE.display,
    open: () => openUrl(`tel:${SUPPORT_PHONE.dial}`),
  },
  {
    id: 'whatsapp-us',
    channel: 'whatsapp',
    label: 'WhatsApp Us',
    description: SUPPORT_WHATSAPP.display,
    open: text => openUrl(`${socialMediaLinks.whatsapp}&text=${encodeURIComponent(text)}`),
  },
  {
    id: 'email-us',
    channel: 'email',
    label: 'Email Us',
    description: SUPPORT_EMAIL,
    open: () => openUrl(`mailto:${SUPPORT_EMAIL}`),
  },
];

type Props = {open: boolean; onClose: () => void; footerPress: () => void};

/** The ways to reach customer care, over whatever screen is open. */
export function ContactSupportModal({open, onClose, footerPress}: Props) {
  useEffect(() => {
    if (open) commonTrackEventApp('Contact Us Channel PV');
  }, [open]);
  return (
    <KvActionSheet
      open={open}
      onClose={onClose}
      headerText="Contact Support"
      secondaryText="Available 7 days a week from 8AM to 8PM"
      footer={{text: 'Cancel', buttonVariant: 'secondary', onPress: footerPress}}
    >
      <View style={atomicStyles.gap12}>
        {channels.map(channel => (
          <ChannelCard key={channel.id} {...channel} />
        ))}
      </View>
    </KvActionSheet>
  );
}

function ChannelCard({id, channel, label, description, open}: Channel) {
  const {whatsappText, channelContext} = useAppSelector(state => state.contactUs);
  function press() {
    commonTrackEventApp('Contact Us Channel Click', {channel, channel_context: channelContext});
    open(whatsappText);
  }
  return (
    <KvPressable
      role="button"
      testID={id}
      style={[atomicStyles.flexRowVerticalCenter, atomicStyles.bgWhite, atomicStyles.cardContainer]}
      onPress={press}
    >
      <View style={[atomicStyles.flexOne, atomicStyles.gap8]}>
        <KvSize16Weight520>{label}</KvSize16Weight520>
        {description && <KvSize15Weight440 color={TypographyColors.weak}>{description}</KvSize15Weight440>}
      </View>
      <ChevronRight />
    </KvPressable>
  );
}
