import type {ScreenProps} from '#/state/routes';
import {PlanIntro as Introduction} from '../intro/PlanIntro';

export function PlanIntro({route: {params}}: ScreenProps<'plan_intro'>) {
  const templateCode = typeof params?.templateCode === 'string' ? params.templateCode : '';
  return <Introduction templateCode={templateCode} params={params} />;
}
