import {type Body, call} from '#/services/call';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import type {AdvisoryLayout, SipAdvisoryDetails} from './records';

// Neither of these calls opens the error page on a failure, because the tab can do without them.

export const getAdvisoryLayout = () =>
  call.get<AdvisoryLayout>(ApiEndpoints.advisoryLayout, {
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: () => import('#/mocks/advisory').then(answers => answers.advisoryWidgetsMock),
  });

export const getSipAdvisoryDetails = () =>
  call.get<Body<SipAdvisoryDetails>>(
    // This path already contains its version.
    {...ApiEndpoints.sipAdvisoryDetails, version: undefined},
    {
      handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
      canned: () => import('#/mocks/advisory').then(answers => answers.sipDetailsMock),
    },
  );
