import {View} from 'react-native';
import {Facebook} from '#/components/icons/Facebook';
import {KovantraLogo} from '#/components/icons/KovantraLogo';
import {Linkdin} from '#/components/icons/Linkdin';
import {Twitter} from '#/components/icons/Twitter';
import {Whatsapp} from '#/components/icons/Whatsapp';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize12Weight400, TypographyColors} from '#/components/primary/vantile/typography';
import {buildNumber, versionName} from '#/platform/deviceInfo';
import {openExternalLink} from '#/services/analytics/urls';
import {AppConfig, IS_PRODUCTION, LEGAL_LINE, socialMediaLinks} from '#/services/config';
import {isImpersonated} from '#/services/impersonation';
import {useStackNavigation} from '#/state/hooks';
import {useRead} from '#/state/store';
import {profileEvents} from '../events';

const SOCIAL_PAGES = [
  {type: 'twitter', name: 'Twitter', testID: 'icon-twitter', Icon: Twitter, link: socialMediaLinks.twitter},
  {
    type: 'whatsapp',
    name: 'WhatsApp',
    testID: 'icon-whatsapp',
    Icon: Whatsapp,
    link: socialMediaLinks.whatsapp,
  },
  {
    type: 'linkedIn',
    name: 'LinkedIn',
    testID: 'icon-linkedin',
    Icon: Linkdin,
    link: socialMediaLinks.linkedin,
  },
  {
    type: 'facebook',
    name: 'Facebook',
    testID: 'icon-facbook',
    Icon: Facebook,
    link: socialMediaLinks.facebook,
  },
];

const RISK_NOTE =
  'Mutual Fund investments are subject to market risks. Please read all scheme related documents carefully before investing. Past performance is not an indicator of future returns.';

/** The logo, the app's version, our pages elsewhere, and the small print. */
export function AccountsFooter() {
  const navigation = useStackNavigation();
  const canSeeCalls = useRead(isImpersonated) || !IS_PRODUCTION;
  return (
    <View style={[a.alignItemsCenter, a.gap12, a.pt40, a.pb24, a.px12]}>
      <KvPressable
        role="button"
        aria-label="Kovantra"
        disabled={!canSeeCalls}
        onPress={() => navigation.navigate('network_logger')}
      >
        <KovantraLogo />
      </KvPressable>
      <SmallPrint>{`Version ${versionName()} · Build ${buildNumber()} · Bundle ${AppConfig.BUNDLE_VERSION}`}</SmallPrint>
      <View style={[a.flexRowVerticalCenter, a.gap8]}>
        {SOCIAL_PAGES.map(({type, name, testID, Icon, link}) => (
          <KvPressable
            key={type}
            role="link"
            aria-label={name}
            testID={testID}
            style={a.pa12}
            onPress={() => {
              profileEvents.common.onClick('Social Icon Click', {social_media_type: type});
              openExternalLink(link);
            }}
          >
            <Icon />
          </KvPressable>
        ))}
      </View>
      <SmallPrint>{RISK_NOTE}</SmallPrint>
      <SmallPrint>{LEGAL_LINE}</SmallPrint>
    </View>
  );
}

const SmallPrint = ({children}: {children: string}) => (
  <KvSize12Weight400 isParagraph textAlign="center" color={TypographyColors.weak}>
    {children}
  </KvSize12Weight400>
);
