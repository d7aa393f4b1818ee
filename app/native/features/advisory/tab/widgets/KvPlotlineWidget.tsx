import {PlotlineWidget} from '#/features/engagement/widgets';

/** A place for whatever campaign is running. */
export const KvPlotlineWidget = ({plotlineId}: {plotlineId?: string}) =>
  plotlineId ? <PlotlineWidget id={plotlineId} /> : null;
