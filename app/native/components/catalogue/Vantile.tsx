import {HeaderHeightContext} from '@react-navigation/elements';
import {type ReactElement, use, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View} from 'react-native';
import {header} from '#/components/header';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {getDefaultHeaderProps} from '#/components/primary/vantile/getDefaultHeaderProps';
import {KvHeader} from '#/components/primary/vantile/KvHeader';
import {PasswordInput} from '#/components/primary/vantile/PasswordInput';
import {SAccordion} from '#/components/primary/vantile/SAccordion';
import {SAccordionBody} from '#/components/primary/vantile/SAccordionBody';
import {SAccordionHeader} from '#/components/primary/vantile/SAccordionHeader';
import {SAccordionItem} from '#/components/primary/vantile/SAccordionItem';
import {SContainerView} from '#/components/primary/vantile/SContainerView';
import {TextAreaInput} from '#/components/primary/vantile/TextAreaInput';
import {KvSize16Weight520, KvSize25Weight600} from '#/components/primary/vantile/typography';
import {deviceOS} from '#/platform/os';
import type {ScreenProps} from '#/state/routes';
import {ActionSheetDemo} from './demos/ActionSheetDemo';
import {ImageList} from './demos/ImageList';
import {InputsDemo} from './demos/InputsDemo';
import {KvAlertDemo} from './demos/KvAlertDemo';
import {KvButtonDemo} from './demos/KvButtonDemo';
import {KvButtonLightDemo} from './demos/KvButtonLightDemo';
import {KvDatePickerDemo} from './demos/KvDatePickerDemo';
import {KvDividerDemo} from './demos/KvDividerDemo';
import {KvDividerPillDemo} from './demos/KvDividerPillDemo';
import {KvNewTagDemo} from './demos/KvNewTagDemo';
import {KvPickerDemo} from './demos/KvPickerDemo';
import {KvRadioGroupDemo} from './demos/KvRadioGroupDemo';
import {KvSearchEmptyDemo} from './demos/KvSearchEmptyDemo';
import {KvTagDemo, KvTagLightDemo} from './demos/KvTagDemo';
import {StepSliderDemo} from './demos/StepSliderDemo';
import {TagGroupDemo} from './demos/TagGroupDemo';
import {ToastDemo} from './demos/ToastDemo';
import {TypographyDemo} from './demos/TypographyDemo';

const TITLE = 'Vantile Components';

/** Every component of the design system at work, for developers. */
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
        : {...header(), headerTitle: '', headerBackground: undefined},
    );
  }

  const sections: [string, ReactElement][] = [
    ['Toast', <ToastDemo />],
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
    ['Radio Group', <KvRadioGroupDemo />],
    ['Search Empty Page', <KvSearchEmptyDemo />],
    ['Step Slider', <StepSliderDemo />],
    ['Action Sheet', <ActionSheetDemo />],
  ];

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
