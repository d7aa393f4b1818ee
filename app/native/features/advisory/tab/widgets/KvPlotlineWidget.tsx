import {PlotlineWidget} from '#/services/analytics/widgets';

/** Shows the current campaign, if there is one. */
export const KvPlotlineWidget = ({plotlineId}: {plotlineId?: string}) =>
  plotlineId ? <PlotlineWidget id={plotlineId} /> : null;
