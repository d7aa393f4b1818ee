import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {getAdvisorySipDetails} from '../advisoryTabSlice';
import {PricingPlanTypes} from '../constants';
import {advisoryEvents, getSubscriptionSource, setPlanUserProperties} from '../events';
import {getPlanLabel, getPlanType} from '../plans';

dayjs.extend(utc);

export function MySubscription({navigation}: ScreenProps<'my_subscription'>) {
  const dispatch = useAppDispatch();
  const {subscription, created_at, members} = useAppSelector(state => state.user.userDetailsResponse) ?? {};
  const label = getPlanLabel(subscription);
  const isDirect = label === PricingPlanTypes.direct;
  const since = subscription?.fee_mode_switched_at || created_at;
  const until = isDirect && subscription?.end_at;

  useOnMount(() => {
    dispatch(getAdvisorySipDetails());
    setPlanUserProperties();
    advisoryEvents.onLoad.riaMySubscriptionPV({
      subscription_code: getPlanType('', members).toLowerCase(),
      subscription_source: getSubscriptionSource(),
    });
  });

  function changePlan() {
    setPlanUserProperties();
    advisoryEvents.onClick.riaChangePlanClick();
    navigation.navigate('pricing_page');
  }

  return (
    <AppLayout title="My Subscription">
      {!!since && (
        <View style={a.px8}>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            Active since {dayjs(since).format('MMM YYYY')}
          </KvSize15Weight440>
        </View>
      )}
      <View style={[a.bgWhite, a.cardRadius, a.px16, a.my24]}>
        <View style={[a.alignItemsCenter, a.justifyContentCenter, {height: 160}]}>
          <Image
            source={isDirect ? imageAssets.kovantraDirect : imageAssets.kovantraRegular}
            resizeMode="contain"
            style={{width: 200, height: 128}}
          />
        </View>
        <Row name="Type of Fund" value={label} />
        {!!until && <Row name="Validity" value={dayjs.utc(until).format('D MMM, YYYY')} />}
      </View>
      <KvButton variant="secondary" onPress={changePlan}>
        <KvSize16Weight520 color={TypographyColors.primary}>Change Plan</KvSize16Weight520>
      </KvButton>
    </AppLayout>
  );
}

const Row = ({name, value}: {name: string; value: string}) => (
  <View style={[a.flexRow, a.justifyContentSpaceBetween, a.py20, a.borderTopGray]}>
    <KvSize15Weight440 color={TypographyColors.weak}>{name}</KvSize15Weight440>
    <KvSize15Weight520>{value}</KvSize15Weight520>
  </View>
);
