import {PlainScreen} from '#/components/PlainScreen';

export const WhatIf = () => <PlainScreen title="What if" />;
