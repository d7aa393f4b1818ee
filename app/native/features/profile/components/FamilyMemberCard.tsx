import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {changeUndescoreToWord} from '#/domain/utilities';
import {AccountBadge} from '#/features/portfolio/components/AccountBadge';
import {useColumnSize} from '#/platform/column';

type Investor = {
  item: {
    memberId: string;
    text: string;
    startIcon: ReactNode;
    endIcon: ReactNode;
    kycStatus?: string | null;
    maskedPan?: string | null;
  };
  onClick: () => void;
};

/** The family's investors, side by side. */
export function FamilyMemberCard({listArray, testID}: {listArray: Investor[]; testID: string}) {
  const hasSeveral = listArray.length > 1;
  const column = useColumnSize().width;
  // A single card lines up with the menus below it.
  const width = hasSeveral ? column * 0.7 : column - 2 * a.px12.paddingHorizontal;
  return (
    <ScrollView
      horizontal
      scrollEnabled={hasSeveral}
      showsHorizontalScrollIndicator={false}
      style={[a.edgeToEdge, a.flexZero]}
      contentContainerStyle={[a.px12, a.gap12]}
    >
      {listArray.map(({item, onClick}, index) => (
        <KvPressable
          key={item.memberId}
          role="button"
          testID={`${testID}-${index}`}
          style={[a.bgWhite, a.cardContainer, a.flexRowVerticalCenter, a.gap12, {width}]}
          onPress={onClick}
        >
          <View style={[a.flexOne, a.alignSelfStart, a.alignItemsStart, a.gap6]}>
            {item.startIcon}
            <View testID="text-family-card-name" style={[a.fullWidth, a.mt6]}>
              <KvSize16Weight520 isParagraph truncate={1}>
                {item.text}
              </KvSize16Weight520>
            </View>
            <AccountBadge memberId={item.memberId} />
            <KvSize14Weight440 color={TypographyColors.weak}>
              {item.kycStatus === 'approved' ? item.maskedPan : changeUndescoreToWord(item.kycStatus)}
            </KvSize14Weight440>
          </View>
          {item.endIcon}
        </KvPressable>
      ))}
    </ScrollView>
  );
}
