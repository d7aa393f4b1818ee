import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {Account} from '../answers';

/** An account as its card shows it. */
export const MultiUserLists = ({user}: {user: Account['attributes']}) => (
  <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap12, atomicStyles.flexOne]}>
    <KvAvatar size={44} imageSrc={user.photo || undefined} displayName={user.fullname} />
    <View style={[atomicStyles.flexOne, atomicStyles.gap8]}>
      <View testID="text-multi-user-name">
        <KvSize16Weight520 truncate={1}>{user.fullname}</KvSize16Weight520>
      </View>
      {!!user.email && (
        <View testID="text-multi-user-email">
          <KvSize15Weight440 truncate={1} color={TypographyColors.weak}>
            {user.email}
          </KvSize15Weight440>
        </View>
      )}
    </View>
  </View>
);
