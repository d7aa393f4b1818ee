import {imageAssets} from '#/components/imageAssets';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {NoticeScreen} from './NoticeScreen';

/** In place of a web page that has no address, or can't be reached. */
export const BrokenPage = (props: {onPress: () => void; isUnderHeader?: boolean}) => (
  <NoticeScreen
    isUnderHeader={props.isUnderHeader}
    picture={imageAssets.flyingFailed}
    pictureHeight={170}
    title="Something went wrong"
    text="Seems like we couldn’t load this screen. Please try again."
    footer={<KvFooterButton buttonActions={[{label: 'Home', onPress: props.onPress}]} />}
  />
);
