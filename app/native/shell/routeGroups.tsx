import {MySubscriptionRoute} from '#/features/advisory/routes';
import {ChatRoute} from '#/features/assistant/routes';
import {PulseRoute} from '#/features/dashboards/routes';
import {ImportRoutes} from '#/features/external-assets/routes';
import {CalculatorsRoute} from '#/features/goals/routes';
import {MigrateRoute} from '#/features/holdings-transfer/routes';
import {MemberAssetRoutes, MemberRoute} from '#/features/member-assets/routes';
import {ChangeRequestRoutes, ProfileRoutes} from '#/features/profile/routes';
import {SignupRoutes} from '#/features/registration/routes';
import {WealthRoutes} from '#/features/wealth/routes';
import type {StackNavigator} from '#/state/routes';

/** Screens for what is owned elsewhere, for importing it, and for the details that fund houses have of its owner. */
export const TrackWealthStack = (Stack: StackNavigator) => (
  <>
    {MemberAssetRoutes(Stack)}
    {ImportRoutes(Stack)}
    {ChangeRequestRoutes(Stack)}
    {CalculatorsRoute(Stack)}
  </>
);

export const WealthStack = (Stack: StackNavigator) => (
  <>
    {WealthRoutes(Stack)}
    {MigrateRoute(Stack)}
    {PulseRoute(Stack)}
  </>
);

/** No swipe leaves a half-filled registration. */
export const SignupStack = (Stack: StackNavigator) => (
  <Stack.Group screenOptions={{gestureEnabled: false}}>
    {SignupRoutes(Stack)}
    {ChatRoute(Stack)}
  </Stack.Group>
);

export const ProfileStack = (Stack: StackNavigator) => (
  <>
    {MemberRoute(Stack)}
    {ProfileRoutes(Stack)}
    {MySubscriptionRoute(Stack)}
  </>
);
