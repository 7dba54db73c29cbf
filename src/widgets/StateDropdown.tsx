import { useMemo } from 'react';
import { FlatList, Text, TouchableOpacity, View } from 'react-native';
import { SharedStyles } from '../styles/SharedStyles';
import { getStatesOfCountry, type StateEntry } from '../utils/states';
import { Layer } from './Layer';

type Props = {
  /** The country's two letters. */
  selectedCountry: string;
  onPressAction: (state: StateEntry) => void;
  onPressBlankSpace: () => void;
};

/** A list of a country's states that covers its parent. It stays until the caller unmounts it. */
export function StateDropdown({ selectedCountry, onPressAction, onPressBlankSpace }: Props) {
  const states = useMemo(() => getStatesOfCountry(selectedCountry), [selectedCountry]);

  const getStateItem = ({ item, index }: { item: StateEntry; index: number }) => (
    <TouchableOpacity
      testID={`state_dropdown_item_${index}`}
      accessibilityRole="button"
      style={SharedStyles.containerCountryItem}
      onPress={() => onPressAction(item)}
    >
      <Text testID={`state_dropdown_item_name_${index}`} style={SharedStyles.textState} numberOfLines={2}>
        {item.name}
      </Text>
    </TouchableOpacity>
  );

  return (
    <Layer
      testID="state_dropdown_container"
      name="States"
      style={SharedStyles.containerCountryCode}
      mask={{ testID: 'state_dropdown_blankspace_btn', style: SharedStyles.containerMasking }}
      onClose={onPressBlankSpace}
    >
      <View style={SharedStyles.containerCountryList}>
        <FlatList
          data={states}
          keyExtractor={(_state, index) => String(index)}
          renderItem={getStateItem}
          initialNumToRender={20}
          nestedScrollEnabled
        />
      </View>
    </Layer>
  );
}
