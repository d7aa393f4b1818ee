import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvSize15Weight520, KvSize20Weight600} from '#/components/primary/vantile/typography';
import {unbroken} from '#/domain/amounts';
import {childGoalPlansCollegeInfo} from '#/features/planner/content/childPlan';
import {RECOMMEDED_PLAN_BANDS, SPROUTEL_BAND_2023} from '#/features/planner/goalConstants';
import {useAppSelector} from '#/state/store';
import {FigureRow} from '../components/FigureRow';
import {shortAmount, yearOf} from '../texts';
import {
  getBandFigures,
  getInputDetails,
  getSelectedBandType,
  getShowExtraCurricularPursuitsModal,
} from './selectors';

/** Explains one of the two costs that make up the chosen goal. */
export const CollegeInfoModal = ({isOpen, onDismiss}: {isOpen: boolean; onDismiss: () => void}) => (
  <KvBottomSheet open={isOpen} onDismiss={onDismiss} label="About this cost" testID="college-info">
    <View style={[a.px20, a.pt8, a.gap12]}>
      <Cost />
    </View>
  </KvBottomSheet>
);

function Cost() {
  const band = useAppSelector(getSelectedBandType);
  const figures = useAppSelector(getBandFigures);
  const inputs = useAppSelector(getInputDetails);
  const isPursuits = useAppSelector(getShowExtraCurricularPursuitsModal);
  if (!band || band === RECOMMEDED_PLAN_BANDS.COUSTOM_GOAL) return null;
  const today = SPROUTEL_BAND_2023[band];
  if (isPursuits)
    return (
      <>
        <KvSize20Weight600 isParagraph>Talent/Sport or Seed fund</KvSize20Weight600>
        <Remark>
          {`Success goes beyond academics. We allocate ${unbroken(shortAmount(today.extracurricularPursuits, 2, true))} for your child to pursue a talent/sport. Or, use it as a graduation fund for their future, whether it's a startup or a wedding`}
        </Remark>
      </>
    );
  const {
    title,
    description,
    collegeAccomadation: [start, end],
  } = childGoalPlansCollegeInfo[band];
  return (
    <>
      <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
      <Remark>{description}</Remark>
      <View style={[a.bgGray50, a.cardContainer, a.gap12, a.mt4]}>
        <KvSize15Weight520 isParagraph>Cost of college including accommodation</KvSize15Weight520>
        <FigureRow label={`In ${yearOf(inputs[start])}`}>{shortAmount(today.education)}</FigureRow>
        <FigureRow label={`In ${yearOf(inputs[end])}`}>{shortAmount(figures.education)}</FigureRow>
      </View>
      <Remark isCentred>Assumed inflation rate of 5%</Remark>
    </>
  );
}
