import {useState} from 'react';
import {View} from 'react-native';
import {ChevronDown} from '#/components/icons/ChevronDown';
import {atomicStyles} from '../atomicStyles';
import {KvPressable} from '../buttons/KvPressable';
import {KvDividerHorizontal} from '../layout/KvDividerHorizontal';
import {KvSize14Weight440, KvSize15Weight460, KvSize16Weight520, TypographyColors} from '../typography';
import {withdrawStyles} from '../withdrawStyles';

export type CollapsibleOption = {
  key: string;
  hide?: boolean;
  headingColumn: {name: string; value?: string; valueColor?: string};
  /** Without it the row can't be opened. */
  expandedColumn?: {name: string; value?: string}[] | null;
};

/** Facts with their details, of which one row at a time is open. */
export function CollapsibleComponent({collapsibleOptions = []}: {collapsibleOptions?: CollapsibleOption[]}) {
  const [openKey, setOpenKey] = useState('');
  return collapsibleOptions
    .filter(({hide}) => !hide)
    .map(({key, headingColumn, expandedColumn}) => {
      const isOpen = key === openKey;
      return (
        <KvPressable
          key={key}
          role={expandedColumn ? 'button' : undefined}
          aria-expanded={expandedColumn ? isOpen : undefined}
          tabIndex={expandedColumn ? 0 : -1}
          testID="chevron-down"
          onPress={() => {
            if (expandedColumn) setOpenKey(key);
          }}
        >
          <View
            style={[
              atomicStyles.pa16,
              atomicStyles.gap8,
              atomicStyles.flexRow,
              atomicStyles.flexWrap,
              atomicStyles.justifyContentSpaceBetween,
            ]}
          >
            <KvSize15Weight460 color={TypographyColors.bold}>{headingColumn.name}</KvSize15Weight460>
            {/* An empty one would take a line of its own below a long name. */}
            {(headingColumn.value || expandedColumn) && (
              <View style={atomicStyles.flexRowVerticalCenter}>
                <KvSize16Weight520 color={headingColumn.valueColor}>{headingColumn.value}</KvSize16Weight520>
                {expandedColumn && !isOpen && <ChevronDown />}
              </View>
            )}
          </View>
          {expandedColumn && isOpen && (
            <>
              <View style={atomicStyles.mx16}>
                <KvDividerHorizontal />
              </View>
              <View style={atomicStyles.my6}>
                {expandedColumn.map(({name, value}, index) => (
                  <View
                    key={index}
                    style={[
                      atomicStyles.py6,
                      atomicStyles.px16,
                      atomicStyles.flexRow,
                      atomicStyles.justifyContentSpaceBetween,
                    ]}
                  >
                    <View style={withdrawStyles.leftHandCollapsibleSection}>
                      <KvSize14Weight440 color={TypographyColors.weak}>{name}</KvSize14Weight440>
                    </View>
                    <View style={[withdrawStyles.rightHandCollapsibleSection, atomicStyles.alignItemsEnd]}>
                      <KvSize14Weight440 color={TypographyColors.weak}>{value}</KvSize14Weight440>
                    </View>
                  </View>
                ))}
              </View>
            </>
          )}
          <KvDividerHorizontal />
        </KvPressable>
      );
    });
}
