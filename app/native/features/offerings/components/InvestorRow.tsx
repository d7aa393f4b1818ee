import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {AvatarSizes, KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {AccountBadge} from '#/features/portfolio/components/AccountBadge';

type Props = {
  memberId?: string | null;
  accountId?: string;
  name: string;
  picture?: string | null;
  /** The lines under the name. */
  children?: ReactNode;
  nameTestID?: string;
};

/** A member with picture, name and kind of account. */
export const InvestorRow = ({memberId, accountId, name, picture, children, nameTestID}: Props) => (
  <View style={styles.row}>
    <KvAvatar size={AvatarSizes.size_44} imageSrc={picture} displayName={name} />
    <View style={styles.lines}>
      <View testID={nameTestID} style={styles.name}>
        <View style={styles.shrinking}>
          <KvSize16Weight520 truncate={1}>{name}</KvSize16Weight520>
        </View>
        <AccountBadge memberId={memberId} accountId={accountId} />
      </View>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12},
  lines: {flex: 1, gap: 4},
  name: {flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: 8, rowGap: 4},
  shrinking: {maxWidth: '100%'},
});
