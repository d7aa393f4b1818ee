import type {PlaceOrder} from './usePlaceOrder';

/** What the wizard hands to whichever step it shows. */
export type StepProps = {title: string; onContinue: PlaceOrder; isPlacing: boolean};
