import type {ActionSheetContent} from '#/components/overlay/ActionSheetPanel';
import {SheetLayer} from '#/components/overlay/SheetLayer';
import {useShown} from '#/components/overlay/useShown';
import {screen} from '#/components/screen';

type Props = ActionSheetContent & {
  open: boolean;
  /** Called after every closing, whoever caused it: it sets `open` to false. */
  onClose?: () => void;
};

const ActionSheetPanel = screen(() =>
  import('#/components/overlay/ActionSheetPanel').then(module => module.ActionSheetPanel),
);

/** A short choice over the blurred screen, with one button below it. */
export function KvActionSheet({open, onClose = () => {}, ...content}: Props) {
  const {isShown, close} = useShown(open, onClose);
  return (
    <SheetLayer isShown={isShown} onBack={close} slidesAway>
      <ActionSheetPanel {...content} onClose={close} />
    </SheetLayer>
  );
}
