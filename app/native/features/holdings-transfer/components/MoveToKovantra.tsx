import {useNavigation} from '@react-navigation/native';
import {StyleSheet} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {StrengthMeter} from '#/components/primary/vantile/charts/StrengthMeter';
import {useRead} from '#/state/store';
import {arnTransferEvents} from '../events';
import {
  calculateWorkingDaysFromToday,
  countDoneSteps,
  TRANSFER_WORKING_DAYS,
  useMoveToKovantraData,
} from '../progress';
import {
  completionCtaLabel,
  completionDescription,
  initialCtaLabel,
  initialDescription,
  uploadDocumentsCtaLabel,
  uploadDocumentsDescription,
} from '../texts';
import {ProgressBarCard} from './ProgressBarCard';

/** Offers to move outside funds to Kovantra, and shows the progress. */
export const MoveToKovantra = ({showCard}: {showCard: boolean}) => showCard && <TransferCard />;

function TransferCard() {
  const navigation = useNavigation();
  const record = useMoveToKovantraData();
  const expected = useRead(() => calculateWorkingDaysFromToday(TRANSFER_WORKING_DAYS));
  const done = countDoneSteps(record);

  let state = {description: initialDescription, ctaLabel: initialCtaLabel, hideCTA: false};
  if (record.hasConfirmedFundsToMove)
    state = record.hasUploadedFiles
      ? {description: completionDescription, ctaLabel: completionCtaLabel + expected, hideCTA: true}
      : {description: uploadDocumentsDescription, ctaLabel: uploadDocumentsCtaLabel, hideCTA: false};

  function learnMore() {
    arnTransferEvents.onLoad.learnMore();
    navigation.navigate('learn_more_move_to_kovantra');
  }
  return (
    <ProgressBarCard
      {...state}
      title="Move to Kovantra"
      illustration={imageAssets.moveToKovantra}
      imageStyle={styles.picture}
      cardStyle={atomicStyles.mt16}
      progressBar={
        done > 0 && (
          <StrengthMeter
            numberOfSections={3}
            numberOfSectionsToBeFilled={done}
            colorToBeFilled={baseColors.green_600}
          />
        )
      }
      testID="card-migrate-to-kovantra"
      ctaNavigation={() => navigation.navigate('steps_move_to_kovantra')}
      secondaryCTALabel="Learn More"
      secondaryCTANavigation={learnMore}
    />
  );
}

const styles = StyleSheet.create({picture: {width: 133, height: 46}});
