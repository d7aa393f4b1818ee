import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvTimeline} from '#/components/primary/vantile/timeline/KvTimeline';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {
  heading: string;
  /** The width of the line between the icons. */
  borderWidth: number;
  renderTimeLine: readonly {icon: ReactNode; title: string; description?: string}[];
};

export const ContentTimeline = ({heading, borderWidth, renderTimeLine}: Props) => (
  <>
    <View accessible role="heading" style={[a.px8, a.mb16]}>
      <KvSize20Weight600>{heading}</KvSize20Weight600>
    </View>
    <View style={[a.bgWhite, a.br14, a.pa16]}>
      <KvTimeline
        borderWidth={borderWidth}
        spaceBetweenContent={18}
        timelineContent={renderTimeLine.map(({icon, title, description}) => ({
          icon,
          content: (
            <View style={styles.texts}>
              <KvSize16Weight520 isParagraph color={TypographyColors.bold}>
                {title}
              </KvSize16Weight520>
              {description ? (
                <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
                  {description}
                </KvSize15Weight440>
              ) : null}
            </View>
          ),
        }))}
      />
    </View>
  </>
);

const styles = StyleSheet.create({texts: {minHeight: 44, justifyContent: 'center'}});
