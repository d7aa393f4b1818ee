import {useEffect} from 'react';
import {Image, type ImageSourcePropType, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {setExpRoutingUserProperty} from '#/features/auth/afterLogin';
import {routingEvents} from '#/features/auth/events';
import type {ScreenProps} from '#/state/routes';
import {useSignupBack} from '../hooks/useSignupBack';

/** Asks a new user what to begin with. */
export function GPTPoweredRouting({navigation, route}: ScreenProps<'gpt_powered_routing'>) {
  useEffect(() => {
    setExpRoutingUserProperty();
    routingEvents.onLoad.featureRoutingPV();
  }, []);
  useSignupBack({isClose: true, onBack: () => navigation.navigate('home', {screen: 'home_tab'})});

  return (
    <AppLayout
      title="How do you like to start?"
      contentContainerStyle={[atomicStyles.gap12, atomicStyles.pt16]}
    >
      <RadioCard
        title="Invest in Mutual Funds"
        description="Get fund recommendations from Kovantra for your next SIP or Lumpsum investment."
        picture={imageAssets.forYou}
        size={{width: 90, height: 95}}
        onPress={() => navigation.navigate('invest_path')}
      />
      <RadioCard
        title="Review existing portfolio"
        description="Analyse your invested portfolio's performance to get insights & recommendations."
        picture={imageAssets.investmentFound}
        size={{width: 90, height: 95}}
        onPress={() => navigation.navigate('audit_entry', {shouldRefresh: true})}
      />
      {route.params?.ad === true && (
        <RadioCard
          title="Check Loan eligibility"
          description="Find out if you're eligible to request a loan"
          picture={imageAssets.loan}
          size={{width: 120, height: 50}}
          onPress={() => navigation.navigate('no_loan_page')}
        />
      )}
    </AppLayout>
  );
}

type CardProps = {
  title: string;
  description: string;
  picture: ImageSourcePropType;
  size: {width: number; height: number};
  onPress: () => void;
};

const RadioCard = ({title, description, picture, size, onPress}: CardProps) => (
  <KvPressable role="button" onPress={onPress}>
    <View
      style={[
        atomicStyles.bgWhite,
        atomicStyles.cardContainer,
        atomicStyles.flexRowVerticalCenter,
        atomicStyles.gap12,
      ]}
    >
      <View style={[atomicStyles.flexOne, atomicStyles.gap8]}>
        <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap4]}>
          <View style={atomicStyles.flexShrinkOne}>
            <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
          </View>
          <ChevronRight width={16} height={16} />
        </View>
        <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
          {description}
        </KvSize14Weight440>
      </View>
      <Image source={picture} resizeMode="contain" style={size} />
    </View>
  </KvPressable>
);
