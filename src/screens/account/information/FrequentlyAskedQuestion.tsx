/*
 * Loads the question categories into the store, shows the enabled ones as tabs, and empties the
 * stored list again on leaving. The load status chooses between the tabs and a notice, whose retry
 * runs the same load. If the route names a category, its tab is selected shortly after loading;
 * otherwise the first tab stays.
 */
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useBackKey } from '../../../../platform/useBackKey';
import { faqDataList, fetchFaqData } from '../../../actions/faq';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { pop } from '../../../utils/navigation';
import { useBackHeader } from '../../../utils/useBackHeader';
import { ListNotice } from '../../../widgets/ListNotice';
import { TabPages } from '../../../widgets/TabPages';
import { FaqContent } from './FaqContent';
import { FaqStyles } from './FaqStyles';

/** The tabs are laid out by then. */
const START_TAB_DELAY = 50;

export function FrequentlyAskedQuestion({ navigation, route }: ScreenProps<'faq_screen'>) {
  const dispatch = useAppDispatch();
  const faq = useAppSelector((state) => state.faq.faq);
  const contactNumber = useAppSelector((state) => state.common.selectedSettingsAction?.checkInContact);
  const [status, setStatus] = useState<'waiting' | 'failed' | 'loaded'>('waiting');
  const [index, setIndex] = useState(0);
  // Follows presses only, whereas `index` is also moved by the jump to the starting tab.
  const [pressedIndex, setPressedIndex] = useState(0);

  useBackHeader({ navigation, route }, AppConstants.HEADER_TITLE.FAQ);
  useBackKey(() => pop(1, navigation));

  const load = useCallback(() => {
    setStatus('waiting');
    dispatch(fetchFaqData()).then(
      () => setStatus('loaded'),
      () => setStatus('failed'),
    );
  }, [dispatch]);
  useEffect(() => {
    load();
    return () => void dispatch(faqDataList([]));
  }, [dispatch, load]);

  // The key is the position in the whole list, taken before the filter. With the first of three
  // categories disabled the keys are '1' and '2', while `index` counts the tabs as 0 and 1.
  const routes = faq
    .map((category, position) => ({ ...category, key: String(position) }))
    .filter(({ enable }) => enable);
  // Stays -1 until loading has succeeded, and also when no enabled category matches the route.
  const start = status === 'loaded' ? routes.findIndex((one) => one.navigation === route.params?.data) : -1;
  // Depends on the number alone: `routes` is a new array on each render and would restart the
  // timer. The cleanup keeps a pending jump from running after the screen is gone.
  useEffect(() => {
    if (start < 0) return;
    const timer = setTimeout(() => setIndex(start), START_TAB_DELAY);
    return () => clearTimeout(timer);
  }, [start]);

  function onTabPress(position: number) {
    setIndex(position);
    setPressedIndex(position);
  }

  return (
    <View testID="faq_container" style={FaqStyles.page}>
      {status === 'loaded' && routes.length > 0 ? (
        <TabPages
          routes={routes}
          index={index}
          leftIndex={pressedIndex}
          isScrollable
          labelStyle={FaqStyles.tabLabel}
          onTabPress={onTabPress}
          renderScene={(category) => <FaqContent dataFaq={category} contactNumber={contactNumber} />}
        />
      ) : (
        <ListNotice status={status === 'loaded' ? 'empty' : status} onRetry={load} testID="faq" />
      )}
    </View>
  );
}
