import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';

/** Shown when something is pressed in a demo. */
export const actionTriggered = () =>
  KvAlert({title: 'Action Triggered', acceptText: 'Cancel', acceptStyle: 'cancel'});
