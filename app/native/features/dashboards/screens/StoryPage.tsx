import {PlainScreen} from '#/components/PlainScreen';

export const StoryPage = () => <PlainScreen title="Story page" />;
