import type {FinancialData, PlanVideo} from './userRecords';

/** Counts as no video. */
const VIDEO_REJECTED = 'rejected';

/** Whether the plan has a video or waits for one, and the videos made so far. */
export const processFinancialVideoAndListData = (financialData: FinancialData | null | undefined) => {
  const {video_link, video_status, videos_list} = financialData ?? {};
  const status = video_status?.trim();
  return {
    setHasGeneratedVideoFlagTo: Boolean(video_link?.trim() && status && status !== VIDEO_REJECTED),
    newVideosList: Array.isArray(videos_list) ? videos_list : ([] as PlanVideo[]),
  };
};
