/*
 * Shows a scrolling page of demos, each folded into one item of an accordion that is told to keep
 * a single item open. The demos come from one list of titles and elements, which the page maps to
 * accordion items. Scrolling also drives the navigation header: beyond a threshold it takes over
 * the page's title, and above it the header is plain again. The only state held here is the text
 * of the feedback field; the sample data and other state belong to the demos.
 */
import {HeaderHeightContext} from '@react-navigation/elements';
import {type ReactElement, use, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View} from 'react-native';
import {header} from '#/components/header';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {DetailsCard} from '#/components/primary/vantile/DetailsCard';
import {getDefaultHeaderProps} from '#/components/primary/vantile/getDefaultHeaderProps';
import {KvHeader} from '#/components/primary/vantile/KvHeader';
import {PasswordInput} from '#/components/primary/vantile/PasswordInput';
import {SAccordion} from '#/components/primary/vantile/SAccordion';
import {SAccordionBody} from '#/components/primary/vantile/SAccordionBody';
import {SAccordionHeader} from '#/components/primary/vantile/SAccordionHeader';
import {SAccordionItem} from '#/components/primary/vantile/SAccordionItem';
import {SContainerView} from '#/components/primary/vantile/SContainerView';
import {SwitchCard} from '#/components/primary/vantile/SwitchCard';
import {TextAreaInput} from '#/components/primary/vantile/TextAreaInput';
import {KvSize16Weight520, KvSize25Weight600} from '#/components/primary/vantile/typography';
import {ZeroStateEntryCard} from '#/components/primary/vantile/ZeroStateEntryCard';
import {deviceOS} from '#/platform/os';
import type {ScreenProps} from '#/state/routes';
import {ActionSheetDemo} from './demos/ActionSheetDemo';
import {AvatarDemo} from './demos/AvatarDemo';
import {CardsScreen} from './demos/CardsScreen';
import {ImageList} from './demos/ImageList';
import {InputsDemo} from './demos/InputsDemo';
import {InstrumentCardDemo} from './demos/InstrumentCardDemo';
import {KVMultiSelectDemo} from './demos/KVMultiSelectDemo';
import {KvAlertDemo} from './demos/KvAlertDemo';
import {KvButtonDemo} from './demos/KvButtonDemo';
import {KvButtonLightDemo} from './demos/KvButtonLightDemo';
import {KvCardDemo} from './demos/KvCardDemo';
import {KvDatePickerDemo} from './demos/KvDatePickerDemo';
import {KvDividerDemo} from './demos/KvDividerDemo';
import {KvDividerPillDemo} from './demos/KvDividerPillDemo';
import {KvNewTagDemo} from './demos/KvNewTagDemo';
import {KvPickerDemo} from './demos/KvPickerDemo';
import {KvRadioGroupDemo} from './demos/KvRadioGroupDemo';
import {KvSearchBoxDemo} from './demos/KvSearchBoxDemo';
import {KvSearchEmptyDemo} from './demos/KvSearchEmptyDemo';
import {KvTagDemo, KvTagLightDemo} from './demos/KvTagDemo';
import {StackCards} from './demos/StackCards';
import {StepSliderDemo} from './demos/StepSliderDemo';
import {TagGroupDemo} from './demos/TagGroupDemo';
import {ToastDemo} from './demos/ToastDemo';
import {TypographyDemo} from './demos/TypographyDemo';
import {sampleName} from './samples';

/**
 * Used twice: as the heading that scrolls with the page, and in the navigation header once that
 * heading has moved up.
 */
const TITLE = 'Vantile Components';

/** Every component of the design system at work, for developers. */
export function Vantile({navigation}: ScreenProps<'vantile'>) {
  // Kept here because the sections are bare elements without a component of their own to hold it.
  // Each keystroke renders the page again and rebuilds the list of sections, but the keys and
  // component types stay the same, so React keeps the state inside the demos.
  const [feedback, setFeedback] = useState('');
  // The context is undefined outside a navigator's header, and the height then counts as 0.
  const headerHeight = use(HeaderHeightContext) ?? 0;
  // The scroll offset at which the title changes places. A header 100 high gives 40 on iOS and 60
  // elsewhere. With a height of 0 the result is negative, so even an offset of 0 lies beyond it
  // and the first scroll event puts the title in the header.
  const threshold = headerHeight - (deviceOS() === 'ios' ? 60 : 40);

  // Called at most about every 50 ms while scrolling, as the throttle below sets. It sets the
  // options at each call, even if the page is still on the same side of the threshold. Until the
  // first event the header is as the route defines it.
  function handleScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
    // `setOptions` merges into the options that were set before, so what one branch sets stays
    // until the other overrides it. That is why the second branch names `headerBackground` as
    // undefined: left out, the KvHeader could remain behind the plain header. It comes after the
    // spread, so it also wins over what `header()` returns. An offset equal to the threshold still
    // counts as not scrolled past.
    navigation.setOptions(
      nativeEvent.contentOffset.y > threshold
        ? {
            headerTitle: TITLE,
            headerShadowVisible: true,
            // The navigator calls this to draw what lies behind the title. The default
            // `headerRight` is put back along with it, because `header()` without arguments draws
            // nothing on the right.
            headerBackground: () => <KvHeader />,
            headerRight: getDefaultHeaderProps().headerRight,
          }
        : {...header(), headerTitle: '', headerBackground: undefined},
    );
  }

  // The order here is the order on the page. A title is also the React key of its item, so two
  // sections must not share one: similar demos need distinct titles, as with "Tags-Light" and
  // "Tags-KovantraLight".
  const sections: [string, ReactElement][] = [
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
    ['Avatar', <AvatarDemo />],
    ['Password Input', <PasswordInput value="" />],
    ['Divider', <KvDividerDemo />],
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
    ['KvAlert', <KvAlertDemo />],
    ['Icons', <ImageList />],
    ['Fund Cards', <CardsScreen />],
    ['Search Box', <KvSearchBoxDemo />],
    ['Radio Group', <KvRadioGroupDemo />],
    ['Multi Select', <KVMultiSelectDemo />],
    ['Search Empty Page', <KvSearchEmptyDemo />],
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
    ['KvCard', <KvCardDemo />],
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
  ];

  // Taps are "handled" so that a button in a demo reacts at once while the keyboard is open. By
  // default the first tap would only close the keyboard, which matters here because several
  // sections hold text fields.
  return (
    <SContainerView notchAreabackground={baseColors.bg}>
      <ScrollView
        onScroll={handleScroll}
        scrollEventThrottle={50}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={atomicStyles.pb40}
      >
        <View role="heading" style={[atomicStyles.mx16, atomicStyles.mt16, atomicStyles.mb12]}>
          <KvSize25Weight600>{TITLE}</KvSize25Weight600>
        </View>
        <SAccordion openSingle>
          {sections.map(([title, content]) => (
            <SAccordionItem key={title} containerStyle={[atomicStyles.mx12, atomicStyles.mb8]}>
              <SAccordionHeader containerStyle={[atomicStyles.alignItemsCenter, atomicStyles.pa16]}>
                <KvSize16Weight520>{title}</KvSize16Weight520>
              </SAccordionHeader>
              <SAccordionBody containerStyle={[atomicStyles.px12, atomicStyles.pt12, atomicStyles.bgGray50]}>
                {content}
              </SAccordionBody>
            </SAccordionItem>
          ))}
        </SAccordion>
      </ScrollView>
    </SContainerView>
  );
}
