/*
 * Shows the transport entries of the store record as cards, in the order in which they are stored.
 * useListLoad is given fetchTransportationData, and its status and load feed the notice that
 * stands in for an empty list. A press on a card is handed to openTransport, while the phone
 * button reports under its own event name.
 */
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { fetchTransportationData } from '../../../actions/venues';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';
import { setAnalyticsState } from '../../../utils/analytics';
import { useBackHeader } from '../../../utils/useBackHeader';
import { ContentCard } from '../../../widgets/ContentCard';
import { ListNotice } from '../../../widgets/ListNotice';
import { useListLoad } from '../../../widgets/useListLoad';
import { openTransport } from './cardPresses';

/** The ways to get to the property and away from it. */
export function TransportationScreen({ route, navigation }: ScreenProps<'transportation'>) {
  const record = useAppSelector((state) => state.transportation.transportationAction);
  // The whole record is compared with null, so a record whose list is empty or missing also counts
  // as present.
  const { status, load } = useListLoad(fetchTransportationData, record !== null);
  // The void operator makes the effect return undefined, because React would take any other result
  // for a cleanup function.
  useEffect(() => void setAnalyticsState('solmere_state_transportation_landing'), []);
  useBackHeader({ route, navigation }, AppConstants.TRANSPORTATION_TXT);

  // Rows are keyed by position, so after a reload the row at an index is updated in place even if
  // it now holds another entry.
  return (
    <View testID="transportation_container" style={SharedStyles.container}>
      <FlatList
        data={record?.transportation_list}
        keyExtractor={(_item, index) => String(index)}
        initialNumToRender={3}
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => (
          <View testID={`transportation_data_${index}`} style={styles.row}>
            <ContentCard
              data={item}
              navigation={navigation}
              descriptionMaxLine={3}
              onPressAction={openTransport}
              isShowDialerButton={item.contact_number !== undefined}
              carouselImage="desktop_hero_image"
              eventName="solmere_action_transportation_landing_phone"
            />
          </View>
        )}
        ListEmptyComponent={<ListNotice testID="transportation" status={status} onRetry={load} />}
      />
    </View>
  );
}

/**
 * The left margin moves the bottom border in along with the card, while the right padding lets
 * that border run on to the edge of the list.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: 40 },
  row: {
    marginLeft: 25,
    paddingRight: 25,
    paddingVertical: 24,
    borderBottomWidth: 1,
    borderBottomColor: Colors.MONOCHROME_21,
  },
});
