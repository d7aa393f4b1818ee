import {type Body, call} from '#/services/call';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import type {AdvisoryLayout, SipAdvisoryDetails} from './records';

// The tab goes on with what it has: neither call opens the error page.

export const getAdvisoryLayout = () =>
  call.get<AdvisoryLayout>(ApiEndpoints.advisoryLayout, {
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: () => import('#/mocks/advisory').then(answers => answers.advisoryWidgetsMock),
  });

export const getSipAdvisoryDetails = () =>
  call.get<Body<SipAdvisoryDetails>>(
    // The path begins with its own version.
    {...ApiEndpoints.sipAdvisoryDetails, version: undefined},
    {
      handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
      canned: () => import('#/mocks/advisory').then(answers => answers.sipDetailsMock),
    },
  );
