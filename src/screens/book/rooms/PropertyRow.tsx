/*
 * Shows the current property's name as a row that opens a list of all properties from the store.
 * Only the open state is kept here: a choice goes to the parent as an index, and the parent sends
 * back the name to display. That name also decides which entry of the list is marked as checked.
 */
import { useState } from 'react';
import { Image, Text, TouchableOpacity, View } from 'react-native';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { BookStyles } from '../../../styles/BookStyles';
import { endLiveActivity } from '../../../utils/liveActivity';

/**
 * The index counts positions in the store's `appSettingsAction`. `BookRooms` looks it up in that
 * same array, so the list must be drawn unfiltered and in the same order, or another property
 * would be picked.
 */
type Props = { displayName?: string; onSelectLocation: (index: number) => void };

/** Names the property that is asked for rooms, and unfolds into the list of all. */
export function PropertyRow({ displayName, onSelectLocation }: Props) {
  // While this is null or undefined, the row still unfolds, but the box below it is empty.
  const properties = useAppSelector((state) => state.common.appSettingsAction);
  const [isSelectLocation, setIsSelectLocation] = useState(false);

  // Runs on closing as well as on opening, so `endLiveActivity` is called both times.
  const toggle = () => {
    setIsSelectLocation(!isSelectLocation);
    endLiveActivity();
  };
  // Hands over the choice and folds the list. Picking the entry that is already checked does the
  // same, and this is how a guest can pin the property that was shown by default.
  const select = (index: number) => {
    onSelectLocation(index);
    setIsSelectLocation(false);
  };

  return (
    <>
      <TouchableOpacity
        id="locationDropdownButton"
        testID="bookroom_location_toggle"
        accessibilityRole="button"
        onPress={toggle}
      >
        <View testID="bookroom_location_container" style={BookStyles.itemContainer}>
          <Image source={images.footer_icon_locator} style={BookStyles.leftImage} resizeMode="contain" />
          <Text testID="bookroom_location_name" style={BookStyles.roomTextCategory}>
            {displayName}
          </Text>
          <Image
            source={isSelectLocation ? images.dropdown_expanded : images.dropdown}
            style={BookStyles.rightImage}
            resizeMode="contain"
            accessibilityLabel={isSelectLocation ? 'locationExpanded' : 'locationNotExpanded'}
          />
        </View>
      </TouchableOpacity>
      {isSelectLocation && (
        <View style={BookStyles.dropDownLocationConatiner}>
          {properties?.map(({ siteId, propertyDisplayName }, index) => (
            <TouchableOpacity
              key={siteId}
              testID={`svr_select_location_btn_${index}`}
              accessibilityRole="radio"
              aria-checked={propertyDisplayName === displayName}
              hitSlop={6}
              style={BookStyles.location}
              onPress={() => select(index)}
            >
              <Text testID={`svr_select_location_name_${index}`} style={BookStyles.roomTextCategory}>
                {propertyDisplayName}
              </Text>
              {propertyDisplayName === displayName && (
                <Image
                  source={images.hamburger_location_checked}
                  style={BookStyles.rightImage}
                  resizeMode="contain"
                />
              )}
            </TouchableOpacity>
          ))}
        </View>
      )}
    </>
  );
}
