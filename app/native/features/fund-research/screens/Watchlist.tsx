import {PlainScreen} from '#/components/PlainScreen';

export const Watchlist = () => <PlainScreen title="Watchlist" />;
