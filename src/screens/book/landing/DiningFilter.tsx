/*
 * Shows a modal in which the guest ticks kinds of restaurants, and reports how it is used. The
 * ticks are kept as a draft in local state, filled from `appliedKeys` on mount. CLEAR empties the
 * draft, APPLY hands it to the parent and closes, and closing in another way discards it. Because
 * the draft is filled only once, the parent has to unmount this component between openings.
 */
import { useHeaderHeight } from '@react-navigation/elements';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Modal } from '../../../../platform/Modal';
import { useBackKey } from '../../../../platform/useBackKey';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { BookStyles, filterTop } from '../../../styles/BookStyles';
import { setAnalyticsAction } from '../../../utils/analytics';
import { CloseButton } from '../../../widgets/CloseButton';
import { ButtonPair } from '../ButtonPair';
import { DiningToggleButton } from '../DiningToggleButton';

const { DINING_LANDING_FILTER_ACTION, DINING_FILTER_CLEAR_ACTION, DINING_FILTER_APPLY_ACTION } =
  ANALYTICS_EVENT_NAME;

/**
 * Removes the first space only, so `Bars & Lounges` becomes `Bars& Lounges`, and leaves case
 * alone. Keys are compared as exact strings, so titles on both sides must pass through here;
 * changing it in one place only would break the match.
 */
export const getDiningTypeKey = (title: string) => title.replace(' ', '');

const report = (name: string, type: string, linkName: string, event: string) =>
  void setAnalyticsAction({ name, type, linkName, page: ANALYTICS_PAGE_NAME.BOOK_DINING }, event);

/**
 * `filters` holds titles as displayed, while `appliedKeys` and the argument of `onApply` hold keys
 * made by `getDiningTypeKey`.
 */
type Props = {
  filters: string[];
  appliedKeys: string[];
  onApply: (keys: string[]) => void;
  onClose: () => void;
};

/** Lets the guest pick kinds of restaurants. What is picked here counts for nothing until APPLY. */
export function DiningFilter({ filters, appliedKeys, onApply, onClose }: Props) {
  const [keys, setKeys] = useState(appliedKeys);
  // The back key closes like the close button, without applying.
  useBackKey(onClose);
  // Used for both the mask and the panel, so that the two start at the same height.
  const top = filterTop(useHeaderHeight());

  // Builds a new array each time, since the draft begins as the parent's own `appliedKeys` array
  // and must not alter it. Two filters with the same title share a key and are therefore ticked
  // together.
  const updateChoice = (key: string) =>
    setKeys(keys.includes(key) ? keys.filter((one) => one !== key) : [...keys, key]);

  // Empties the draft but leaves the modal open; the list behind it changes only after APPLY.
  const clearFilter = () => {
    setKeys([]);
    report('Clear Filters', 'Link', 'Clear', DINING_FILTER_CLEAR_ACTION);
  };

  // An empty draft is valid here and means that all kinds are shown again.
  const applyFilterAction = () => {
    onApply(keys);
    onClose();
    report('Apply Filters', 'Button', 'Apply', DINING_FILTER_APPLY_ACTION);
  };

  // The opening is reported from `onShow`, so once the modal is visible and not on each render.
  return (
    <Modal
      transparent
      onShow={() => report('Filter', 'Link', 'Filter', DINING_LANDING_FILTER_ACTION)}
      onRequestClose={onClose}
    >
      <View testID="book_dining_filter_container" style={BookStyles.containerBookContent}>
        <View style={[BookStyles.maskStyle, { top }]} />
        <View style={[BookStyles.filterContainer, { marginTop: top }]}>
          <View style={BookStyles.filterHeaderContainer}>
            <Text testID="book_dining_filter_title" numberOfLines={2} style={BookStyles.filterHeader}>
              DINING FILTERS
            </Text>
            <CloseButton
              testID="book_dining_closefilter_btn"
              accessibilityLabel="closeButtonFilter"
              style={BookStyles.containerFilterCloseButton}
              image={{ style: BookStyles.filterClose }}
              onPress={onClose}
            />
          </View>
          <ScrollView>
            <View testID="book_dining_type_container" style={BookStyles.filterItemCont}>
              <Text style={BookStyles.filterItemTitle}>DINING TYPE</Text>
              <View style={BookStyles.diningFilterContainer}>
                {filters.map((title, index) => (
                  <DiningToggleButton
                    // biome-ignore lint/suspicious/noArrayIndexKey: two categories may have one title
                    key={index}
                    testID={`book_dining_update_choice_${index}_btn`}
                    label={title.toUpperCase()}
                    selected={keys.includes(getDiningTypeKey(title))}
                    onPress={() => updateChoice(getDiningTypeKey(title))}
                  />
                ))}
              </View>
            </View>
          </ScrollView>
          <ButtonPair
            left={{ label: 'CLEAR', id: 'book_dining_clearfilter', onPress: clearFilter }}
            right={{ label: 'APPLY', id: 'book_dining_applyfilter', onPress: applyFilterAction }}
          />
        </View>
      </View>
    </Modal>
  );
}
