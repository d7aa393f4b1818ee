import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

const texts = [
  ['No Notifications', 'All your notifications about your activity on Kovantra will appear here.'],
  ['No Unread Notifications', 'You have read all your notifications.'],
];

/** What an empty tab of the inbox shows. */
export function NotificationsZeroState({activeTabIndex}: {activeTabIndex: number}) {
  const [title, text] = texts[activeTabIndex] ?? [];
  return (
    <View style={[atomicStyles.alignCenter, atomicStyles.px40]}>
      <Image
        source={imageAssets.spotLoginNotificationImage}
        resizeMode="contain"
        style={{width: 160, height: 160}}
      />
      <View style={[atomicStyles.mt16, atomicStyles.mb8]}>
        <KvSize15Weight520>{title}</KvSize15Weight520>
      </View>
      <KvSize15Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
        {text}
      </KvSize15Weight440>
    </View>
  );
}
