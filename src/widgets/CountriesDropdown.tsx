/*
 * Shows the bundled countries as a scrolling list on a layer over the parent, with a flag and, if
 * wanted, a calling code in each row. A press on a row reports the country, and closing the layer
 * reports that the guest left. Both reports carry the caller's `context` back unchanged, and
 * neither hides the list.
 */
import { FlatList, Image, Text, TouchableOpacity, View } from 'react-native';
import { useAppSelector } from '../app/store/hooks';
import countries from '../config/countries.json';
import { SharedStyles } from '../styles/SharedStyles';
import { getImage } from '../utils/url';
import { Layer } from './Layer';

/**
 * Derived from the JSON file, so a change to its fields shows up in the type.
 */
export type CountryEntry = (typeof countries)[number];

type Props<Context> = {
  /** Shows the calling code after each name. */
  isShowPhoneCode: boolean;
  /**
   * Gets `isShowPhoneCode` back, so one handler can tell a choice of calling code from a choice of
   * country.
   */
  onPressAction: (country: CountryEntry, isShowPhoneCode: boolean, context: Context) => void;
  onPressBlankSpace: (context: Context) => void;
  /** Handed back to both callbacks. */
  context: Context;
};

/** A list of all countries that covers its parent. It stays until the caller unmounts it. */
export function CountriesDropdown<Context>({
  isShowPhoneCode,
  onPressAction,
  onPressBlankSpace,
  context,
}: Props<Context>) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);

  const getCountryItem = ({ item, index }: { item: CountryEntry; index: number }) => {
    // An entry without a code has no flag to build and is left out. Indexes are not closed up, so
    // the numbers in the test ids can skip.
    if (!item.alpha2Code) return null;
    // For Albania this is the configured base followed by `AL.png`; before the settings are there,
    // the file name alone.
    const flag = `${settings?.countryFlagUrl ?? ''}${item.alpha2Code}.png`;
    return (
      <TouchableOpacity
        testID={`countrydropdown_item_${index}`}
        accessibilityRole="button"
        style={SharedStyles.containerCountryItem}
        onPress={() => onPressAction(item, isShowPhoneCode, context)}
      >
        <View style={SharedStyles.containerCountryImageItem}>
          <Image source={{ uri: getImage(flag, settings) }} style={SharedStyles.imageFlagTextField} />
        </View>
        <Text
          testID={`countrydropdown_item_name_${index}`}
          style={SharedStyles.textCountry}
          numberOfLines={2}
        >
          {isShowPhoneCode ? `${item.name} +${item.callingCodes[0]}` : item.name}
        </Text>
      </TouchableOpacity>
    );
  };

  // `nestedScrollEnabled` lets the list scroll on Android when a parent scrolls as well.
  return (
    <Layer
      testID="countrydropdown_container"
      name="Countries"
      style={SharedStyles.containerCountryCode}
      mask={{
        id: 'blankSpace',
        testID: 'countrydropdown_blankspace_btn',
        style: SharedStyles.containerMasking,
      }}
      onClose={() => onPressBlankSpace(context)}
    >
      <View style={SharedStyles.containerCountryList}>
        <FlatList
          data={countries}
          keyExtractor={(_country, index) => String(index)}
          renderItem={getCountryItem}
          nestedScrollEnabled
        />
      </View>
    </Layer>
  );
}
