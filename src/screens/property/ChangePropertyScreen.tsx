/*
 * Shows a confirmation with two buttons, built from the link's site id and the property in use.
 * Agreeing marks the screen as changing and dispatches `followLinkToProperty`, which does the
 * change and opens the target; declining goes back. The screen watches the selected settings in
 * the store, and when they reach the wanted property while it is still mounted, it pops the stack
 * itself.
 */
import { useEffect, useState } from 'react';
import { Image, ScrollView, StatusBar, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppConstants } from '../../app/constants/AppConstants';
import type { SiteCode } from '../../app/records/settings';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { ButtonStyles } from '../../styles/ButtonStyles';
import { homeStyles } from '../../styles/homeStyles';
import { getSelectedAppSettingsById, getSiteCode, getSiteId } from '../../utils/site';
import { Button } from '../../widgets/Button';
import { followLinkToProperty } from './linkedScreen';

const { CHANGE_LOCATION_MODAL, MARIVEL_CASTAMER, PROPERTY, SOLMERE_VELMORA } = AppConstants;

const DONE_BUTTON = {
  frame: homeStyles.buttonSubmitChangeProperty,
  title: [homeStyles.textStyleButtonChangeProperty, homeStyles.textSubmitChangeProperty],
  dimmed: ButtonStyles.filledDimmed,
};
const CANCEL_BUTTON = {
  frame: homeStyles.buttonSubmitOptionalChangeProperty,
  title: [homeStyles.textStyleButtonChangeProperty, homeStyles.textSubmitOptionalChangeProperty],
};

/**
 * Every id other than the first property's gets the second property's name, including an id that
 * is in no settings.
 */
const nameOf = (siteId: string) => (siteId === PROPERTY.SVR.ID ? SOLMERE_VELMORA : MARIVEL_CASTAMER);

/** Asks a guest who followed a link of the other property whether to change to that property. */
export function ChangePropertyScreen({ navigation, route }: ScreenProps<'change_property_screen'>) {
  const { data, screen, param } = route.params.extra;
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const properties = useAppSelector((state) => state.common.appSettingsAction);
  const { top, bottom } = useSafeAreaInsets();
  // Set when the change starts and not reset here, so both buttons stay disabled until the screen
  // goes away.
  const [isChanging, setChanging] = useState(false);

  // Undefined when the settings list is absent or has no entry for the link's id; `change` then
  // does nothing.
  const siteCode = getSelectedAppSettingsById(properties ?? [], data.siteId)?.siteCode;
  // A property change normally remounts all screens. Reverting a pending change does not, so pop them here.
  const isChanged = isChanging && settings?.siteCode === siteCode;
  // `isChanged` also needs `isChanging`, so a link to the property already in use does not close
  // the screen as soon as it opens.
  useEffect(() => {
    if (isChanged) navigation.popToTop();
  }, [isChanged, navigation]);

  // Does nothing without settings, for an unknown property, or for the current one. The comparison
  // uses `getSiteCode()` and not `settings.siteCode`, because the two can differ while an earlier
  // change is pending.
  const change = () => {
    if (!settings || !siteCode || siteCode === getSiteCode()) return;
    setChanging(true);
    dispatch(followLinkToProperty(siteCode as SiteCode, { url: data.url, screen, param }));
  };

  // Texts from the settings override the built-in ones key by key, so a partial set still leaves
  // every other text filled.
  const texts = { ...CHANGE_LOCATION_MODAL, ...settings?.changeLocationModals };
  const target = nameOf(data.siteId);
  const current = nameOf(getSiteId());
  // The message may repeat a placeholder, so all occurrences are replaced; each button title
  // replaces just the first. For a link from the first property to the second, `_locationChanged`
  // becomes the second one's name and `_currentLocation` the first one's.
  const message = texts.message
    .replace(/\b_locationChanged\b/g, target)
    .replace(/\b_currentLocation\b/g, current);

  return (
    <View
      testID="change_property_container"
      style={[homeStyles.containerChangeProperty, { paddingTop: top, paddingBottom: bottom }]}
    >
      <StatusBar barStyle="dark-content" />
      <ScrollView contentContainerStyle={homeStyles.containerTitleChangeProperty}>
        <Image source={images.change_property_locator} style={homeStyles.imgLocatorChangeProperty} />
        <Text style={homeStyles.titleChangeProperty} accessibilityRole="header">
          {texts.title}
        </Text>
        <Text style={homeStyles.descChangeProperty}>{message}</Text>
      </ScrollView>
      <View style={homeStyles.contaierFooterChangeProperty}>
        <Button
          testID="change_property_done_btn"
          look={DONE_BUTTON}
          title={texts.doneText.replace('_locationChanged', target)}
          disabled={isChanging}
          onPress={change}
        />
        <Button
          testID="change_property_cancel_btn"
          look={CANCEL_BUTTON}
          title={texts.cancelText.replace('_currentLocation', current)}
          disabled={isChanging}
          onPress={navigation.goBack}
        />
      </View>
    </View>
  );
}
