import {record} from './recorder';

/** iOS asks before apps may follow a person across others; Android doesn't. */
export async function askForTracking(): Promise<boolean> {
  record('trackingPermission', 'ask');
  return true;
}
