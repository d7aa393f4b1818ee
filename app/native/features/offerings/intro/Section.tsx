import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize18Weight600, KvSize20Weight600} from '#/components/primary/vantile/typography';

type Props = {heading?: string; isSmall?: boolean; children: ReactNode};

/** One stretch of an introduction, at its distance from the one before. */
export function Section({heading, isSmall = false, children}: Props) {
  const Heading = isSmall ? KvSize18Weight600 : KvSize20Weight600;
  return (
    <View style={a.mt40}>
      {!!heading && (
        <View accessible role="heading" style={[a.px8, a.mb16]}>
          <Heading isParagraph>{heading}</Heading>
        </View>
      )}
      {children}
    </View>
  );
}

export const whiteCard = [a.bgWhite, a.cardContainer];
