import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';

/** What the demos answer a press with. */
export const actionTriggered = () =>
  KvAlert({title: 'Action Triggered', acceptText: 'Cancel', acceptStyle: 'cancel'});
