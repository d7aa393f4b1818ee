import type {ReactNode} from 'react';
import {Image, type ImageSourcePropType, ScrollView, View} from 'react-native';
import {KovantraLogoWithoutVuvoreve} from '#/components/icons/KovantraLogoWithoutVuvoreve';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';

type Props = {
  picture: ImageSourcePropType;
  pictureHeight: number;
  pictureTestID?: string;
  title: string;
  text: string;
  /** Further down the page. */
  children?: ReactNode;
  /** Stays at the foot of the screen. */
  footer: ReactNode;
  /** Set under a header: the header shows the logo already. */
  isUnderHeader?: boolean;
};

/** A picture with what has happened, and what to do now. */
export function NoticeScreen({
  picture,
  pictureHeight,
  pictureTestID,
  title,
  text,
  children,
  footer,
  isUnderHeader = false,
}: Props) {
  useAnnouncement(text);
  return (
    <SContainerView notchAreabackground={baseColors.bg} noHeaderMargin={!isUnderHeader}>
      <ScrollView contentContainerStyle={atomicStyles.flexGrowOne}>
        {!isUnderHeader && (
          <View style={[atomicStyles.alignItemsCenter, atomicStyles.pt20]}>
            <KovantraLogoWithoutVuvoreve />
          </View>
        )}
        <View
          style={[
            atomicStyles.flexGrowOne,
            atomicStyles.alignItemsCenter,
            atomicStyles.justifyContentCenter,
            atomicStyles.px20,
            atomicStyles.py20,
          ]}
        >
          <Image
            testID={pictureTestID}
            source={picture}
            resizeMode="contain"
            style={{width: 240, height: pictureHeight}}
          />
          <View accessible role="heading" style={[atomicStyles.mt32, atomicStyles.mb12]}>
            <KvSize20Weight600 isParagraph textAlign="center">
              {title}
            </KvSize20Weight600>
          </View>
          <View role="alert">
            <KvSize15Weight440 isParagraph color={TypographyColors.weak} textAlign="center">
              {text}
            </KvSize15Weight440>
          </View>
          {children}
        </View>
      </ScrollView>
      <View style={[atomicStyles.px12, atomicStyles.pt12]}>{footer}</View>
    </SContainerView>
  );
}
