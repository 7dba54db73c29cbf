/*
 * Shows a suggested address beside the typed one and hands the chosen one back to the screen that
 * opened this one. The choice is a single boolean that both radio buttons flip. Confirming reports
 * the choice, closes the screen and then calls the callback from the route parameters; going back
 * by the header calls nothing, so no update follows.
 */
import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { AddressSuggestion } from '../../../app/records/account';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { setAnalyticsAction } from '../../../utils/analytics';
import { getBackNavigationHeader } from '../../../utils/headers';
import { pop } from '../../../utils/navigation';
import { SectionButton } from '../SectionButton';

const { HEADER_TITLE, MY_ACCOUNT_BUTTON } = AppConstants;

/** Lets the guest choose between the standardized postal address and the one they typed. */
export function MyAccountAddressSuggestion({ navigation, route }: ScreenProps<'my_account_addr_suggestion'>) {
  // The callback belongs to the opening screen, which does the actual update with the address it
  // receives.
  const { desc, suggestion, original, onSuggestionSelected } = route.params.extra;
  // The suggestion is preselected, so confirming without touching a radio button accepts it.
  const [isSuggestionChosen, setSuggestionChosen] = useState(true);
  // Both radio buttons use this, and it flips the choice whichever is touched. Touching the filled
  // one therefore moves the mark to the other: one touch on the preselected suggestion selects the
  // typed address.
  const switchChoice = () => setSuggestionChosen(!isSuggestionChosen);

  // A layout effect sets the header before the screen is painted, so no other header flashes up
  // first.
  useLayoutEffect(() => {
    navigation.setOptions(
      getBackNavigationHeader(route, navigation, HEADER_TITLE.ADDRESS_SUGGESTION, 1, true),
    );
  }, [navigation, route]);

  function select() {
    // Once the pop below has taken focus away, a second press ends here. Without this check it
    // could close another screen and start a second update.
    if (!navigation.isFocused()) return;
    const choice = isSuggestionChosen ? suggestion : original;
    // The address is optional. Missing parts become empty strings in the join: a city of Reno
    // alone gives ", Reno, , , ". A complete one gives "5 Elm St, Springfield, NV, 89000, US"; the
    // second address line is not reported.
    const { addrLine1, city, stateProvince, postalCode, countryCode } = choice.address ?? {};
    setAnalyticsAction(
      {
        name: 'Address Suggestion',
        type: 'Button',
        linkName: [addrLine1, city, stateProvince, postalCode, countryCode].join(', '),
        page: ANALYTICS_PAGE_NAME.MY_ACCOUNT_ADDRESS_SUGGESTION,
      },
      ANALYTICS_EVENT_NAME.MY_ACCOUNT_ADDRESS_SUGGESTION_ACTION,
    );
    // Closing comes first, so that the callback starts with the opening screen on top again and
    // its own navigation does not meet this screen.
    pop(1, navigation);
    onSuggestionSelected(choice);
  }

  // The suggestion is drawn from a copy with an empty second line; select still passes on the
  // object as it was received.
  return (
    <ScrollView
      testID="my_accaddressscreen_container"
      style={AuthAccountStyles.containerAddressCleanse}
      contentContainerStyle={AuthAccountStyles.containerAddressCleanseJustify}
    >
      <Text testID="my_accaddressscreen_description" style={AuthAccountStyles.textAddressCleanseDesc}>
        {desc}
      </Text>
      <View style={AuthAccountStyles.contaninerAddressCleanseWrapper}>
        <Choice
          title="OUR SUGGESTION"
          address={{ ...suggestion.address, addrLine2: '' }}
          isChosen={isSuggestionChosen}
          onPress={switchChoice}
          label="ourSuggestion"
          id="my_accaddressscreen_our_suggestion"
        />
        <Choice
          title="YOUR INPUT"
          address={original.address}
          isChosen={!isSuggestionChosen}
          onPress={switchChoice}
          label="yourInput"
          id="my_accaddressscreen_your_suggestion"
        />
      </View>
      <SectionButton
        titleStyle={styles.buttonTitle}
        title={MY_ACCOUNT_BUTTON.SELECT_ADDRESS_AND_UPDATE}
        onPress={select}
        testID="my_accaddressscreen_update_btn"
        titleTestID="my_accaddressscreen_update_text"
      />
    </ScrollView>
  );
}

/**
 * The address may be undefined, in which case Choice falls back to an empty object.
 */
type ChoiceProps = Record<'title' | 'label' | 'id', string> & {
  address: AddressSuggestion['address'];
  isChosen: boolean;
  onPress: () => void;
};

function Choice({ title, address = {}, isChosen, onPress, label, id }: ChoiceProps) {
  // The keys end up in the test IDs and their order is the order on screen. Filtering drops an
  // empty second part together with its comma: "5 Elm Street" and "Rear" give "5 Elm Street,
  // Rear", while "5 Elm St" with an empty second line stays "5 Elm St".
  const lines = {
    address_firstline: [address.addrLine1, address.addrLine2].filter(Boolean).join(', '),
    address_secondline: `${address.city}, ${address.stateProvince} ${address.postalCode}`,
    countrycode: address.countryCode,
  };
  return (
    <View testID={id} style={AuthAccountStyles.contaninerAddressCleanseSelector}>
      <View testID={`${id}_container`} style={AuthAccountStyles.contaninerAddressCleanseItem}>
        <Text testID={`${id}_title`} style={AuthAccountStyles.textAddressCleanseItemTitle}>
          {title}
        </Text>
        {Object.entries(lines).map(([name, line]) => (
          <Text key={name} testID={`${id}_${name}`} style={AuthAccountStyles.textAddressCleanseDetail}>
            {line}
          </Text>
        ))}
      </View>
      <TouchableOpacity
        testID={`${id}_radio_btn`}
        accessibilityRole="radio"
        accessibilityLabel={label}
        aria-checked={isChosen}
        hitSlop={16}
        style={AuthAccountStyles.contaninerRadioItem}
        onPress={onPress}
      >
        <View style={AuthAccountStyles.radioUnselected}>
          {isChosen && <View style={AuthAccountStyles.radioSelected} />}
        </View>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({ buttonTitle: { fontSize: 14 } });
