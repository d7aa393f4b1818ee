import {PlotlineWidget} from '#/services/analytics/widgets';

/** A place for whatever campaign is running. */
export const KvPlotlineWidget = ({plotlineId}: {plotlineId?: string}) =>
  plotlineId ? <PlotlineWidget id={plotlineId} /> : null;
