import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize16Weight520, TypographyColors} from '#/components/primary/vantile/typography';

export const SkipButton = ({handleSkipClick}: {handleSkipClick: () => void}) => (
  <KvPressable role="button" style={[a.px20, a.py16]} onPress={() => handleSkipClick()}>
    <KvSize16Weight520 color={TypographyColors.primary}>Skip</KvSize16Weight520>
  </KvPressable>
);
