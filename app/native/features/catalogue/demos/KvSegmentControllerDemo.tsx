import {useState} from 'react';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {TypographyColors} from '#/components/primary/vantile/typography';

const tabs = ['All', 'Unread'];

export function KvSegmentControllerDemo() {
  const [current, setCurrent] = useState(0);
  return (
    <KvSegmentControl
      tabs={tabs}
      currentIndex={current}
      onChange={index => {
        setCurrent(index);
        KvAlert({title: `${tabs[index]} tab clicked`});
      }}
      segmentedControlBackgroundColor={baseColors.gray_50}
      activeSegmentBackgroundColor={baseColors.white}
      textColor={TypographyColors.primary}
    />
  );
}
