import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvActionSheet} from '#/components/primary/vantile/sheets/KvActionSheet';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type ActionItem = {title: string; subTitle?: string; action: string};

type Props<Item> = {
  openModal: boolean;
  header?: string;
  actionItems: Item[];
  /** Gets the pressed item; the sheet stays open until `openModal` says otherwise. */
  handleCardClick: (item: Item) => void;
  /** "Cancel" was pressed, or the sheet was closed some other way. */
  handleActionButton: () => void;
};

/** What can be done with one entry of a list: change it or take it out. */
export const UpdateOrDeleteModal = <Item extends ActionItem>({
  openModal,
  header,
  actionItems,
  handleCardClick,
  handleActionButton,
}: Props<Item>) => (
  <KvActionSheet
    open={openModal}
    // Not when the parent has closed it.
    onClose={() => openModal && handleActionButton()}
    headerText={header}
    footer={{
      text: 'Cancel',
      buttonVariant: 'secondary',
      testID: 'cancel-action',
      onPress: handleActionButton,
    }}
  >
    {actionItems.map(item => (
      <KvPressable
        key={item.action}
        role="button"
        testID={item.action}
        onPress={() => handleCardClick(item)}
        style={[
          atomicStyles.flexRowVerticalCenter,
          atomicStyles.bgWhite,
          atomicStyles.cardRadius,
          atomicStyles.px16,
          atomicStyles.py14,
          atomicStyles.mb12,
        ]}
      >
        <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
          <KvSize16Weight520 isParagraph>{item.title}</KvSize16Weight520>
          {!!item.subTitle && (
            <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
              {item.subTitle}
            </KvSize15Weight440>
          )}
        </View>
        <ChevronRight width={18} height={18} />
      </KvPressable>
    ))}
  </KvActionSheet>
);
