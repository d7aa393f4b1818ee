/*
 * Draws a tertiary button with a divider below. A press calls `open` without the press event and
 * hands its promise back to the button.
 */
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';

type Props = {children: string; testID: string; open: () => Promise<unknown>};

/** A link that opens outside the app. */
export const LinkRow = ({children, testID, open}: Props) => (
  <>
    <KvButton variant="tertiary" testID={testID} additionalStyles={atomicStyles.my4} onPress={() => open()}>
      {children}
    </KvButton>
    <KvDividerHorizontal />
  </>
);
