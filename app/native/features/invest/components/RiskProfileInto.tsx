import {Image, View} from 'react-native';
import {PersonaliseRecommendation} from '#/components/icons/PersonaliseRecommendation';
import {ProtectDocument} from '#/components/icons/ProtectDocument';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {KvTimeline} from '#/components/primary/vantile/timeline/KvTimeline';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {BRIEF_ASSET_ALLOCATION} from '#/domain/allocation';
import {MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {isScored, savedRiskProfile} from '../riskProfile';
import {setNextStep} from '../wizard/moves';

const TITLE = 'Personalise your growth strategy';
const {white, green_600, gray_100} = baseColors;

/** Offers a growth strategy to investors who have none for the plan. */
export function RiskProfileInto({open, onDismiss}: {open: boolean; onDismiss: () => void}) {
  const navigation = useStackNavigation();
  const offeringCode = useAppSelector(state => state.investMf.fundType);
  const offeringTemplate = useAppSelector(state => state.investMf.offeringTemplate);
  const isAdvisory = useAppSelector(state => state.user.isAdvisory);
  const profile = useAppSelector(savedRiskProfile);

  function personalise() {
    onDismiss();
    const plan = {offeringCode, offeringTemplate};
    if (!profile) navigation.navigate('survey', plan);
    else if (isScored(profile))
      navigation.navigate('asset_allocation_activation', {...plan, step: BRIEF_ASSET_ALLOCATION});
  }

  function skip() {
    onDismiss();
    setNextStep(MF_INVESTMENT_STEPS.PRODUCT_FUND_SPLIT);
  }

  const buttons = (
    <KvFooterButton
      alignment="column"
      customStyle={atomicStyles.px12}
      buttonActions={[
        {
          label: profile ? 'Get Personalised Growth Strategy' : 'Assess Risk Profile',
          testID: 'get_growth_strategy',
          onPress: personalise,
        },
        {
          label: 'Skip Personalisation',
          testID: 'choose-strategy',
          variant: 'tertiary',
          hide: isAdvisory,
          onPress: skip,
        },
      ]}
    />
  );

  return (
    <KvBottomSheet
      open={open}
      onDismiss={onDismiss}
      label={TITLE}
      testID="bottomsheet-risk-profile"
      footer={{component: buttons}}
    >
      <Image
        source={imageAssets.personaliseGrowthStrategy}
        resizeMode="cover"
        style={[atomicStyles.fullWidth, {height: 132}]}
      />
      <View style={[atomicStyles.px12, atomicStyles.pt8, atomicStyles.pb24]}>
        <SheetTitle title={TITLE}>Get the right asset allocation for your portfolio.</SheetTitle>
        <View style={atomicStyles.px8}>
          <KvTimeline
            spaceBetweenContent={20}
            timelineContent={[
              {
                icon: <ProtectDocument stroke={profile ? TypographyColors.gain : white} />,
                iconBackground: profile ? gray_100 : green_600,
                content: (
                  <Task title="Understand your risk profile">
                    Our algorithm assesses your risk appetite based on a few questions.
                  </Task>
                ),
              },
              {
                icon: <PersonaliseRecommendation stroke={profile ? white : TypographyColors.bold} />,
                iconBackground: profile ? green_600 : gray_100,
                content: (
                  <Task title="Personalise your recommendations">
                    Based on your risk profile, our algorithm chooses the right growth strategy for you.
                  </Task>
                ),
              },
            ]}
          />
        </View>
      </View>
    </KvBottomSheet>
  );
}

const Task = ({title, children}: {title: string; children: string}) => (
  <View style={atomicStyles.gap4}>
    <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      {children}
    </KvSize15Weight440>
  </View>
);
