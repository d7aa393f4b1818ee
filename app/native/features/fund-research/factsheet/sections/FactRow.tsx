/*
 * Draws one fact of a list: the label on the left, the value right-aligned in the width that
 * remains, and a divider below. Both must already be text, so callers format numbers and dates
 * first.
 */
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

export const FactRow = ({label, value}: {label: string; value: string}) => (
  <>
    <View style={[a.flexRow, a.gap16, a.py12]}>
      <KvSize15Weight440 color={TypographyColors.bold} isParagraph>
        {label}
      </KvSize15Weight440>
      <View style={a.flexOne}>
        <KvSize15Weight520 textAlign="right" isParagraph>
          {value}
        </KvSize15Weight520>
      </View>
    </View>
    <KvDividerHorizontal />
  </>
);
