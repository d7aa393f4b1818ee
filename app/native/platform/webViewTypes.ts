import type {ReactNode, Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type WebPage = {
  /** Runs a script in the page. In the browser build only pages of the app's own origin can be reached. */
  run: (script: string) => void;
  /** Hands a text to the page as a message event, if its address has this origin. */
  post: (text: string, origin: string) => void;
  reload: () => void;
  /** False when the page has no earlier one. */
  goBack: () => boolean;
};

export type WebViewProps = {
  ref?: Ref<WebPage>;
  /** Only http and https addresses are loaded. */
  uri: string;
  /** Runs before the page's own scripts, on pages of `scriptOrigins` alone. */
  scriptBefore?: string;
  scriptOrigins?: string[];
  /** Begins without the cookies of earlier pages, which on Android are then gone. The browser build can't do that. */
  isPrivate?: boolean;
  /** A text that the page posted, and the origin of the page that did. */
  onMessage?: (text: string, origin: string) => void;
  onLoadStart?: (url: string) => void;
  onLoadEnd?: (url: string) => void;
  /** Also if the phone ends the page again as soon as it was loaded anew. */
  onLoadError?: () => void;
  /** The phone has ended the page, as it may in the background. Without this the page is loaded anew: never do that to a payment. */
  onGone?: () => void;
  /** The page moved to another address, also inside itself. */
  onNavigate?: (url: string) => void;
  /** Drawn over the view until the first page stands. */
  loading?: ReactNode;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};
