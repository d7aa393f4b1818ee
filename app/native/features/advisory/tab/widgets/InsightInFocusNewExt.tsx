import {AssetAllocationCard} from '#/features/dashboards/components/AssetAllocationCard';
import {useHasOutsideInsight} from '../hooks';
import {WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

/** The only insight for a family that holds everything elsewhere. */
export function InsightInFocusNewExt(props: WidgetProps) {
  if (!useHasOutsideInsight()) return null;
  return (
    <WidgetFrame
      {...props}
      isAlwaysStyled
      testID="advisory-insight-in-focus-new-ext-spot"
      title="Insight in focus"
    >
      <AssetAllocationCard allowRedirect />
    </WidgetFrame>
  );
}
