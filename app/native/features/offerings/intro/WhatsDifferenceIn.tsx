import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize16Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Section, whiteCard} from './Section';
import type {WHATS_DIFFERENT_IN} from './sections';

export const WhatsDifferenceIn = ({
  whatsDifferenceInData: content,
}: {
  whatsDifferenceInData: (typeof WHATS_DIFFERENT_IN)[string];
}) =>
  content && (
    <Section heading={content.title} isSmall>
      <View style={a.gap16}>
        {content.data.map(({icon: Icon, boldTitle, weakTitle}) => (
          <View key={boldTitle} style={[whiteCard, a.flexRowVerticalCenter, a.gap12]}>
            <Icon width={24} height={24} />
            <View style={a.flexOne}>
              <KvSize16Weight520 isParagraph>
                {boldTitle}{' '}
                <KvSize16Weight440 isParagraph color={TypographyColors.weak}>
                  {weakTitle}
                </KvSize16Weight440>
              </KvSize16Weight520>
            </View>
          </View>
        ))}
      </View>
    </Section>
  );
