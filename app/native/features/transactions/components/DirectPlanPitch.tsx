import {StyleSheet, View} from 'react-native';
import {DirectCorner} from '#/components/icons/DirectCorner';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize18Weight600,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {open: boolean; onDismiss: () => void; onExplore: () => void};

/** Offers the direct plan to an investor who may be leaving because of regular funds. */
export const DirectPlanPitch = ({open, onDismiss, onExplore}: Props) => (
  <KvBottomSheet open={open} onDismiss={onDismiss} label="Kovantra Direct">
    <View style={atomicStyles.px12}>
      <SheetTitle
        isCentred
        title={
          <>
            {' Your SIP streak will be '}
            <KvSize20Weight600 isParagraph color={TypographyColors.loss}>
              broken!
            </KvSize20Weight600>
          </>
        }
      >
        This will delay your goals
      </SheetTitle>
      <View
        style={[
          atomicStyles.br14,
          atomicStyles.borderGray200,
          atomicStyles.overflowHidden,
          atomicStyles.mb24,
        ]}
      >
        <View style={[atomicStyles.bgGray900, atomicStyles.pa12]}>
          <KvSize14Weight520 isParagraph textAlign="center" color={TypographyColors.white}>
            Are regular funds the reason for cancellation?
          </KvSize14Weight520>
        </View>
        <View style={[atomicStyles.px16, atomicStyles.py20]}>
          <View style={[atomicStyles.mb8, atomicStyles.mr32]}>
            <KvSize18Weight600 isParagraph>
              {'Introducing '}
              <KvSize18Weight600 isParagraph color={TypographyColors.orange}>
                Kovantra Direct
              </KvSize18Weight600>
            </KvSize18Weight600>
          </View>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            Try direct funds for smarter
          </KvSize15Weight440>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            investment options.
          </KvSize15Weight440>
          <View style={styles.ribbon}>
            <DirectCorner />
          </View>
        </View>
      </View>
      <KvFooterButton
        alignment="column"
        customStyle={atomicStyles.pb0}
        buttonActions={[
          {
            label: 'Explore Direct Benefits',
            testID: 'button-proceed-to-explore-direct-benefits',
            onPress: onExplore,
          },
          {
            label: 'Proceed to Cancel SIP',
            testID: 'close-bottom-sheeet',
            variant: 'tertiary',
            onPress: onDismiss,
          },
        ]}
      />
    </View>
  </KvBottomSheet>
);

const styles = StyleSheet.create({ribbon: {position: 'absolute', top: 0, right: 0}});
