import {PlainScreen} from '#/components/PlainScreen';

export const VideoLandingPage = () => <PlainScreen title="Video landing page" />;
