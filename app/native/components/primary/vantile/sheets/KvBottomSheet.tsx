import {SheetLayer} from '#/components/overlay/SheetLayer';
import type {SheetContent} from '#/components/overlay/SheetPanel';
import {useShown} from '#/components/overlay/useShown';
import {screen} from '#/components/screen';

type Props = SheetContent & {
  open?: boolean;
  /** Called after every closing, whoever caused it: it sets `open` to false. */
  onDismiss: () => void;
};

// Loaded with the first sheet: the animation library would cost the first screen a tenth of its time.
const SheetPanel = screen(() => import('#/components/overlay/SheetPanel').then(module => module.SheetPanel));

/** A sheet as high as its content, which slides up from the screen's lower edge. */
export function KvBottomSheet({open = false, onDismiss, ...content}: Props) {
  const {isShown, close} = useShown(open, onDismiss);
  return (
    <SheetLayer isShown={isShown} onBack={close} slidesAway>
      <SheetPanel {...content} onClose={close} />
    </SheetLayer>
  );
}
