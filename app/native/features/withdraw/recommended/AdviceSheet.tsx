import type {ReactNode} from 'react';
import {View} from 'react-native';
import {RecommendedStar} from '#/components/icons/RecommendedStar';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {Dot} from '#/components/primary/vantile/Dot';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {
  open: boolean;
  onDismiss: () => void;
  /** Three lines, of which the second is the large one. */
  subject: string;
  headline: ReactNode;
  caption: ReactNode;
  button?: ButtonAction;
  children: ReactNode;
};

/** The frame of the sheets that tell what a withdrawal costs. */
export const AdviceSheet = ({open, onDismiss, subject, headline, caption, button, children}: Props) => (
  <KvBottomSheet
    open={open}
    onDismiss={onDismiss}
    label={subject}
    header={
      <View style={[atomicStyles.px20, atomicStyles.pt4, atomicStyles.pb12, atomicStyles.gap4]}>
        <Weak>{subject}</Weak>
        <View accessible role="heading">
          <KvSize25Weight600 isParagraph>{headline}</KvSize25Weight600>
        </View>
        <Weak>{caption}</Weak>
      </View>
    }
    footer={
      button && {
        component: (
          <KvFooterButton
            alignment="column"
            buttonActions={[button]}
            customStyle={[atomicStyles.px12, atomicStyles.pt12]}
          />
        ),
      }
    }
  >
    <View style={[atomicStyles.px12, atomicStyles.gap16]}>{children}</View>
  </KvBottomSheet>
);

type RowProps = {color: string; title: string; tag?: ReactNode; children: ReactNode};

export const LegendRow = ({color, title, tag, children}: RowProps) => (
  <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap8, atomicStyles.px8, {minHeight: 32}]}>
    <Dot color={color} />
    <KvSize15Weight440 color={TypographyColors.base}>{title}</KvSize15Weight440>
    {tag}
    <View style={[atomicStyles.flexGrowOne, atomicStyles.alignItemsEnd]}>
      <KvSize15Weight520>{children}</KvSize15Weight520>
    </View>
  </View>
);

type AdviceProps = {title: ReactNode; text: string; children?: ReactNode};

export const Advice = ({title, text, children}: AdviceProps) => (
  <View style={[atomicStyles.cardContainer, atomicStyles.borderGray200, atomicStyles.gap8]}>
    <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap8]}>
      <RecommendedStar />
      <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
    </View>
    <Weak>{text}</Weak>
    {children}
  </View>
);

const Weak = ({children}: {children: ReactNode}) => (
  <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
    {children}
  </KvSize15Weight440>
);
