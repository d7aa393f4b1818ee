import type {ReactElement} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {title: string; description?: string; icon?: ReactElement; isDisabled?: boolean};

/** What a radio row says: a title, and a weaker line under it. */
export function ChoiceLabel({title, description, icon, isDisabled}: Props) {
  return (
    <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap12]}>
      {icon && (
        <View style={[atomicStyles.borderGray200, atomicStyles.br10, atomicStyles.pa4, atomicStyles.bgWhite]}>
          {icon}
        </View>
      )}
      <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
        <KvSize16Weight520 color={isDisabled ? TypographyColors.weak : TypographyColors.high_contrast}>
          {title}
        </KvSize16Weight520>
        {!!description && (
          <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
            {description}
          </KvSize15Weight440>
        )}
      </View>
    </View>
  );
}
