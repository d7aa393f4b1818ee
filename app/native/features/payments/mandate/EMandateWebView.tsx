import {Loader} from '#/components/overlay/Loader';
import {GatewayPage} from '../components/GatewayPage';

type Props = {
  webviewInitiationURL: string;
  /** The bank's or the exchange's page, to which the service's own leads. */
  emandateUrl: string | null;
  currentInvestorId: string;
  isSuccess: () => void;
  isFailed: () => void;
  onGone: () => void;
};

export function EMandateWebView({
  webviewInitiationURL,
  emandateUrl,
  currentInvestorId,
  isSuccess,
  isFailed,
  onGone,
}: Props) {
  function end(type: string) {
    if (type === 'success') isSuccess();
    if (type === 'failure') isFailed();
  }
  return (
    <GatewayPage
      uri={webviewInitiationURL}
      start={{emandateUrl, currentInvestorId}}
      onOutcome={end}
      onGone={onGone}
      loading={<Loader isLoaderShown noHeight />}
    />
  );
}
