/*
 * Draws underlined text that can be pressed.
 */
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize15Weight460, TypographyColors} from '#/components/primary/vantile/typography';

/**
 * `press` is spread first, so the fixed props win over it. `hitSlop` widens the touch area by 14
 * on each side without moving the layout.
 */
export const TextLink = ({children, ...press}: {children: string; onPress?: () => void; testID?: string}) => (
  <KvPressable {...press} role="button" hitSlop={14} style={atomicStyles.alignSelfStart}>
    <KvSize15Weight460 isParagraph color={TypographyColors.base} textDecorationLine="underline">
      {children}
    </KvSize15Weight460>
  </KvPressable>
);
