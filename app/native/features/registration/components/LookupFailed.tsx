import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';

/** Stands under a field whose lookup got no answer. What was typed may well be right. */
export const LookupFailed = ({what, onRetry}: {what: string; onRetry: () => void}) => (
  <View style={atomicStyles.flexRow}>
    <View style={atomicStyles.flexOne}>
      <InputInfo message={`We couldn’t look up ${what}.`} />
    </View>
    <KvPressable role="button" hitSlop={12} onPress={onRetry} style={[atomicStyles.mt8, atomicStyles.mr8]}>
      <KvSize15Weight520 isParagraph color={TypographyColors.primary}>
        Try again
      </KvSize15Weight520>
    </KvPressable>
  </View>
);
