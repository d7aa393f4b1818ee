import {HeaderHeightContext} from '@react-navigation/elements';
import {type ReactElement, use, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View} from 'react-native';
import {header} from '#/components/header';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {ClockIcon} from '#/components/icons/ClockIcon';
import {RupeeIcon} from '#/components/icons/RupeeIcon';
import {imageAssets} from '#/components/imageAssets';
import {SAccordion} from '#/components/primary/vantile/accordions/SAccordion';
import {SAccordionBody} from '#/components/primary/vantile/accordions/SAccordionBody';
import {SAccordionHeader} from '#/components/primary/vantile/accordions/SAccordionHeader';
import {SAccordionItem} from '#/components/primary/vantile/accordions/SAccordionItem';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {DetailsCard} from '#/components/primary/vantile/cards/DetailsCard';
import {ZeroStateEntryCard} from '#/components/primary/vantile/cards/ZeroStateEntryCard';
import {CircularProgressBar} from '#/components/primary/vantile/charts/CircularProgressBar';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {PasswordInput} from '#/components/primary/vantile/inputs/PasswordInput';
import {TextAreaInput} from '#/components/primary/vantile/inputs/TextAreaInput';
import {getDefaultHeaderProps} from '#/components/primary/vantile/layout/getDefaultHeaderProps';
import {noTitle} from '#/components/primary/vantile/layout/headerTitles';
import {KvHeader} from '#/components/primary/vantile/layout/KvHeader';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {KvRulerPicker} from '#/components/primary/vantile/sliders/KvRulerPicker';
import {KvSize16Weight520, KvSize25Weight600} from '#/components/primary/vantile/typography';
import {deviceOS} from '#/platform/os';
import type {ScreenProps} from '#/state/routes';
import {ActionSheetDemo} from '../demos/ActionSheetDemo';
import {AvatarDemo} from '../demos/AvatarDemo';
import {CardsScreen} from '../demos/CardsScreen';
import {Carousel} from '../demos/Carousel';
import {DoughnutDemo} from '../demos/DoughnutDemo';
import {ImageList} from '../demos/ImageList';
import {InputsDemo} from '../demos/InputsDemo';
import {InstrumentCardDemo} from '../demos/InstrumentCardDemo';
import {KVMultiSelectDemo} from '../demos/KVMultiSelectDemo';
import {KvAlertDemo} from '../demos/KvAlertDemo';
import {KvButtonDemo} from '../demos/KvButtonDemo';
import {KvButtonLightDemo} from '../demos/KvButtonLightDemo';
import {KvCardDemo} from '../demos/KvCardDemo';
import {KvDatePickerDemo} from '../demos/KvDatePickerDemo';
import {KvDividerDemo} from '../demos/KvDividerDemo';
import {KvDividerPillDemo} from '../demos/KvDividerPillDemo';
import {KvNewTagDemo} from '../demos/KvNewTagDemo';
import {KvPickerDemo} from '../demos/KvPickerDemo';
import {KvRadioCardGroupDemo} from '../demos/KvRadioCardGroupDemo';
import {KvRadioGroupDemo} from '../demos/KvRadioGroupDemo';
import {KvSearchBoxDemo} from '../demos/KvSearchBoxDemo';
import {KvSearchEmptyDemo} from '../demos/KvSearchEmptyDemo';
import {KvSegmentControllerDemo} from '../demos/KvSegmentControllerDemo';
import {KvTagDemo, KvTagLightDemo} from '../demos/KvTagDemo';
import {OrderStatusDemo} from '../demos/OrderStatusDemo';
import {OtpScreenDemo} from '../demos/OtpScreenDemo';
import {PricingTableDemo} from '../demos/PricingTableDemo';
import {StackCards} from '../demos/StackCards';
import {StepSliderDemo} from '../demos/StepSliderDemo';
import {TagGroupDemo} from '../demos/TagGroupDemo';
import {ToastDemo} from '../demos/ToastDemo';
import {TransactionTimelineDemo} from '../demos/TransactionTimelineDemo';
import {TypographyDemo} from '../demos/TypographyDemo';
import {sampleName} from '../samples';

/** With "white" the content fills the whole width; otherwise it is drawn like a card on the grey page. */
type Section = [title: string, content: ReactElement, surface?: 'white'];

const TITLE = 'Vantile Components';

/** Shows all components of the design system, for developers. */
export function Vantile({navigation}: ScreenProps<'vantile'>) {
  const [feedback, setFeedback] = useState('');
  const headerHeight = use(HeaderHeightContext) ?? 0;
  const threshold = headerHeight - (deviceOS() === 'ios' ? 60 : 40);

  function handleScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
    navigation.setOptions(
      nativeEvent.contentOffset.y > threshold
        ? {
            headerTitle: TITLE,
            headerShadowVisible: true,
            headerBackground: () => <KvHeader />,
            headerRight: getDefaultHeaderProps().headerRight,
          }
        : {...header(), headerTitle: noTitle, headerBackground: undefined},
    );
  }

  const sections: Section[] = [
    ['Group Radio Card', <KvRadioCardGroupDemo />],
    ['Pricing Table', <PricingTableDemo />],
    [
      'Zero state card',
      <ZeroStateEntryCard
        title="Make sure your best funds are still the best"
        illustration={imageAssets.spotGrowthStrategy}
        description="Review your entire family's portfolio based on 9 critical parameters to assess the overall Portfolio Health."
        ctaLabel="Why does Portfolio Health matter?"
      />,
    ],
    ['Toast', <ToastDemo />],
    ['Avatar', <AvatarDemo />, 'white'],
    ['Password Input', <PasswordInput value="" />],
    ['Divider', <KvDividerDemo />, 'white'],
    ['Tags-KovantraLight', <KvTagDemo />],
    ['Tags Group - light', <TagGroupDemo />],
    [
      'Text Area Input',
      <TextAreaInput
        value={feedback}
        onChangeText={setFeedback}
        placeholder="Enter your feedback (Optional)"
      />,
    ],
    ['Tags-Light', <KvTagLightDemo />],
    ['Simple Tag', <KvNewTagDemo />],
    ['Divider Pill', <KvDividerPillDemo />],
    ['Buttons-KovantraLight', <KvButtonDemo />],
    ['Buttons-Light', <KvButtonLightDemo />],
    ['KvPicker', <KvPickerDemo />],
    ['DatePicker', <KvDatePickerDemo />],
    ['Typography', <TypographyDemo />],
    ['Inputs', <InputsDemo />],
    ['OTP Input', <OtpScreenDemo />],
    ['KvAlert', <KvAlertDemo />],
    ['Icons', <ImageList />],
    ['Fund Cards', <CardsScreen />],
    ['Search Box', <KvSearchBoxDemo />],
    ['Radio Group', <KvRadioGroupDemo />],
    [
      'Ruler Picker',
      <KvRulerPicker
        min={0}
        max={40}
        step={1}
        height={90}
        fractionDigits={0}
        initialValue={0}
        prefix="₹"
        indicatorHeight={40}
        testId="ruler-picker-component"
      />,
    ],
    ['Multi Select', <KVMultiSelectDemo />],
    ['Doughnut Chart', <DoughnutDemo />],
    ['Search Empty Page', <KvSearchEmptyDemo />, 'white'],
    ['Step Slider', <StepSliderDemo />],
    ['Action Sheet', <ActionSheetDemo />],
    [
      'SwitchCard',
      <View style={atomicStyles.gap12}>
        <SwitchCard label="test" testID="switch-0" onToggle={() => {}} />
        <SwitchCard label="test" testID="switch-1" onToggle={() => {}} />
      </View>,
    ],
    ['InstrumentCard', <InstrumentCardDemo />],
    ['Stack Cards', <StackCards />],
    ['Success screen', <OrderStatusDemo />, 'white'],
    ['OTP Screen', <OtpScreenDemo />],
    ['KvCard', <KvCardDemo />],
    ['Segmented controller', <KvSegmentControllerDemo />, 'white'],
    [
      'Details Card',
      <DetailsCard
        cardType="Investment"
        amount="90200"
        bottomInfo={sampleName}
        rightSection={<CircleCheck />}
        collapsibleColumns={[]}
      />,
    ],
    [
      'Circular Progress Bar',
      <CircularProgressBar
        targetText="Target ₹ 5.60 Cr"
        statusText="Need ₹ 2.86 Cr more"
        currentValue={10}
        requiredValue={20}
        radius={120}
        delay={1000}
        currentValueActiveColor={baseColors.green_600}
        requiredValueActiveColor={baseColors.gray_300}
        inActiveStrokeColor={baseColors.gray_100}
        strokeWidth={30}
        textPrefixIcon={<RupeeIcon width={32} height={32} />}
        progressBarIcon={<ClockIcon />}
        title="2.74 Cr"
        subTitle="Current Value"
      />,
      'white',
    ],
    ['Transaction Timeline', <TransactionTimelineDemo />],
    ['Carousel', <Carousel />],
  ];

  return (
    <SContainerView notchAreabackground={baseColors.bg}>
      <ScrollView
        onScroll={handleScroll}
        scrollEventThrottle={50}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={atomicStyles.pb40}
      >
        <View accessible role="heading" style={[atomicStyles.mx16, atomicStyles.mt16, atomicStyles.mb12]}>
          <KvSize25Weight600>{TITLE}</KvSize25Weight600>
        </View>
        <SAccordion openSingle>
          {sections.map(([title, content, surface]) => (
            <SAccordionItem key={title} containerStyle={[atomicStyles.mx12, atomicStyles.mb8]}>
              <SAccordionHeader containerStyle={[atomicStyles.alignItemsCenter, atomicStyles.pa16]}>
                <KvSize16Weight520>{title}</KvSize16Weight520>
              </SAccordionHeader>
              <SAccordionBody
                containerStyle={
                  surface === 'white'
                    ? atomicStyles.bgWhite
                    : [atomicStyles.px12, atomicStyles.pt12, atomicStyles.bgGray50]
                }
              >
                {content}
              </SAccordionBody>
            </SAccordionItem>
          ))}
        </SAccordion>
      </ScrollView>
    </SContainerView>
  );
}
