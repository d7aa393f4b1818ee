import dayjs from 'dayjs';
import {useState} from 'react';
import {View} from 'react-native';
import {withLoader} from '#/components/overlay/useLoader';
import {Accordion} from '#/components/primary/vantile/accordions/Accordion';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {
  KvSize14Weight440,
  KvSize15Weight460,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useOnFocus} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {auditEvents} from '../events';
import {saveAuditProperties} from '../properties';
import {getNextAuditDate} from '../selectors';
import {clearPortfolioAuditLock} from '../thunks';
import {RegenerationSheet} from './RegenerationSheet';

const HOW_IT_WORKS = [
  {
    title: 'How does reviewing your Portfolio Health work?',
    description:
      'We assign fund scores on a scale of 1 to 100, categorising them as ‘Top-Ranked’, ‘Neutral’, and ‘Not-Recommended’. Funds that are ‘Not-Recommended’ will come up for an immediate full exit. ‘Neutral’ funds are gradually trimmed with graded exit, and continuously monitored for improvement. This process repeats for 4 to 5 cycles until your portfolio achieves complete health.',
  },
];

const warning = (nextAudit: string) =>
  [
    'We recommend reviewing your portfolio once every quarter for the best results and',
    nextAudit ? ` your upcoming review is due in ${dayjs(nextAudit).format('MMMM YYYY')}. ` : ' ',
    'Reviewing too often can lead to increased churn without tangible benefits. It is advisable to regenerate the report only if you have recently made changes to your portfolio. By doing so, we can provide you with the latest recommendations, considering your entire family’s portfolio.',
  ].join('');

export function GenerateNewReport() {
  const dispatch = useAppDispatch();
  const nextAudit = useAppSelector(getNextAuditDate);
  const [isOpen, setIsOpen] = useState(false);
  const {onLoad, onclick} = auditEvents.healthReportRegenerationWarning;
  useOnFocus(() => onLoad('Health Report Regeneration Warning PV'));

  const [regenerate, isBusy] = useOnePress(async () => {
    saveAuditProperties({last_report_generate_action_on: new Date().toISOString()});
    onclick('Manual Report Generation Click');
    await withLoader(dispatch(clearPortfolioAuditLock()));
    setIsOpen(false);
  });

  return (
    <View>
      <KvButton variant="tertiaryWhite" onPress={() => setIsOpen(true)}>
        Generate New Report
      </KvButton>
      <RegenerationSheet
        open={isOpen}
        onDismiss={() => setIsOpen(false)}
        title="How often should you review your portfolio?"
        text={warning(nextAudit)}
      >
        <View style={a.px4}>
          <Accordion
            itemList={HOW_IT_WORKS}
            renderHeader={({title}) => <KvSize15Weight460 isParagraph>{title}</KvSize15Weight460>}
            renderContent={({description}) => (
              <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
                {description}
              </KvSize14Weight440>
            )}
          />
        </View>
        <KvButton variant="tertiaryDanger" isLoading={isBusy} additionalStyles={a.mx20} onPress={regenerate}>
          Get Latest Report Anyway
        </KvButton>
      </RegenerationSheet>
    </View>
  );
}
