/*
 * Shows a member's host with a message form, or the desk's details when no reachable host matches
 * the property. On mount the screen asks for the host, and the response comes back through the
 * store together with the desk. Until a response newer than the mount is there, the page stays
 * blank; leaving clears both the host and the answer to a message. HostPage then picks the panel,
 * while useHostMessage holds the text and sends it.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { AlertText } from '../../../../platform/announced/AlertText';
import { KeyboardAwareScrollView } from '../../../../platform/keyboard';
import { spokenField } from '../../../../platform/spoken';
import { checkConnection } from '../../../actions/common';
import {
  fetchWalletCoralCardHost,
  updateMessageCoralCardHost,
  updateWalletCoralCardHost,
} from '../../../actions/wallet';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { CasinoHost, HostDesk } from '../../../app/records/rewards';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import type { AppThunk } from '../../../app/store/store';
import { Colors } from '../../../styles/Colors';
import { setAnalyticsState } from '../../../utils/analytics';
import { getBackNavigationHeader } from '../../../utils/headers';
import { getSelectedAppSettingsById } from '../../../utils/site';
import { getImage } from '../../../utils/url';
import { useIsOpen } from '../../../utils/useIsOpen';
import { useOnReconnect } from '../../../utils/useOnReconnect';
import { ButtonFoot, FOOT_CLEARANCE } from '../ButtonFoot';
import { PictureOrDefault } from '../PictureOrDefault';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { AssignedHost, NoHostPanel } from './HostPanels';
import { isAssigned } from './hosts';
import { useHostMessage } from './useHostMessage';

const { HEADER_TITLE, SIGNUP_SCREEN } = AppConstants;

/**
 * Both records go together, so the next visit starts with neither a host nor an answer from this
 * one.
 */
const forgetHost: AppThunk = (dispatch) => {
  dispatch(updateWalletCoralCardHost(null));
  dispatch(updateMessageCoralCardHost(null));
};

const loadHost: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { playerId, access_token, token_type = '' } = getState().auth.login;
  // The fetch is not awaited: this promise settles once the request has been started, and the
  // screen learns of the result from the store. Without a login or a connection nothing is
  // requested and the page stays blank.
  if (playerId && access_token && (await dispatch(checkConnection())))
    dispatch(fetchWalletCoralCardHost(playerId, access_token, token_type));
};

/** The member's casino host at a property, or the desk that serves members without one. */
export function ContactHostScreen({ route, navigation }: ScreenProps<'contact_host'>) {
  const dispatch = useAppDispatch();
  const isOpen = useIsOpen(navigation, route);
  const record = useAppSelector((state) => state.wallet.coralCardHost);
  // The store may hold a response that arrived after the screen was last closed.
  const [leftOver] = useState(record);
  // The location in the route decides the property, even if another one is selected in the app.
  // The selected property is the fallback when the id is missing or matches no settings.
  const siteCode = useAppSelector(({ common }) => {
    const chosen = getSelectedAppSettingsById(common.appSettingsAction ?? [], route.params.locationId ?? '');
    return (chosen ?? common.selectedSettingsAction)?.siteCode;
  });

  // A layout effect sets the header before the screen is painted, so no other header flashes up
  // first.
  useLayoutEffect(() => {
    navigation.setOptions(
      getBackNavigationHeader(route, navigation, HEADER_TITLE.CONTACT_HOST, 1, true, false),
    );
  }, [route, navigation]);
  // The cleanup cannot stop a request that is still under way, which is how a response can land
  // after closing.
  useEffect(() => {
    dispatch(loadHost);
    return () => dispatch(forgetHost);
  }, [dispatch]);

  // The comparison is by identity. If the store held record A at mount, A does not count but a
  // later record B does; if it held null, the first record counts.
  const isLoaded = record !== null && record !== leftOver;
  // A reconnect loads again just while the page is blank, so a host on display is not fetched
  // anew.
  useOnReconnect(() => isLoaded || dispatch(loadHost));

  if (!isLoaded) return <View style={shared.page} />;
  // When several entries have the same site, the last one wins. No match gives undefined, which
  // leads to the desk.
  const host = record.body.GetHostDetails.findLast(({ siteId }) => siteId === siteCode);
  return <HostPage host={host} desk={record.noAssignedHost} isOpen={isOpen} />;
}

type HostProps = { host?: CasinoHost; desk: HostDesk | null };

function HostPage({ host, desk, isOpen }: HostProps & { isOpen: () => boolean }) {
  const form = useHostMessage(isOpen);
  const hasHost = isAssigned(host);
  // Depending on the flag and not on the host object sends the state once per outcome, not on each
  // keystroke in the form.
  useEffect(() => {
    setAnalyticsState(hasHost ? 'solmere_state_coralcard_host' : 'solmere_state_coralcard_host_nohost');
  }, [hasHost]);

  // The send button needs an e-mail address, and such a host always counts as assigned, so the
  // button does not appear without the message field. A host with just a phone number gets
  // neither. With no host and no desk, no panel is drawn. Taps that a control handles go through
  // while the keyboard is open.
  return (
    <View testID="contact_host_container" style={shared.page}>
      <KeyboardAwareScrollView bottomOffset={FOOT_CLEARANCE} keyboardShouldPersistTaps="handled">
        <Photo host={host} desk={desk} />
        {hasHost ? (
          <AssignedHost host={host} desk={desk}>
            <TextInput
              testID="contact_host_message_input"
              {...spokenField('yourMessageContactHost', 'Add Your Message')}
              multiline
              maxLength={5000}
              placeholder="Add Your Message"
              placeholderTextColor={Colors.MONOCHROME_14}
              style={[styles.message, !form.isMessageValid && styles.wrongMessage]}
              value={form.contactMessage}
              onChangeText={form.onChangeText}
              onBlur={form.onBlur}
            />
            {!form.isMessageValid && (
              <AlertText testID="contact_host_message_error" style={styles.error}>
                {SIGNUP_SCREEN.FIELD_IS_REQUIRED_TXT}
              </AlertText>
            )}
          </AssignedHost>
        ) : (
          desk && <NoHostPanel desk={desk} />
        )}
      </KeyboardAwareScrollView>
      {host?.email ? (
        <ButtonFoot
          title="SEND MESSAGE"
          testID="contact_host_sendemail_btn"
          disabled={form.contactMessage === ''}
          onPress={() => form.sendMessage(host)}
        />
      ) : null}
    </View>
  );
}

function Photo({ host, desk }: HostProps) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // The host's image is bare base64 and needs the data prefix to serve as a picture address. When
  // it is missing or empty, the desk's picture takes its place, in the wide style and not the
  // round one.
  const portrait = host?.hostImage && `data:image/png;base64,${host.hostImage}`;
  const view = desk?.host_na_image && getImage(desk.host_na_image, settings);
  return (
    <View testID="contact_host_image_container">
      <PictureOrDefault
        uri={portrait || view}
        label="hostImage"
        style={portrait ? styles.portrait : styles.view}
      />
    </View>
  );
}

/**
 * The portrait's radius of 75 is half its side of 150, which makes it a circle; change them
 * together.
 */
const styles = StyleSheet.create({
  view: { width: '100%', aspectRatio: 2 },
  portrait: { width: 150, height: 150, borderRadius: 75, alignSelf: 'center', marginTop: 20 },
  message: {
    minHeight: 120,
    maxHeight: 180,
    padding: 12,
    paddingTop: 12,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.MONOCHROME_11,
    fontSize: 16,
    color: Colors.MONOCHROME_1,
    textAlignVertical: 'top',
  },
  wrongMessage: { borderColor: Colors.POLYCHROME_13 },
  error: { marginTop: 6, fontSize: 13, color: Colors.POLYCHROME_13 },
});
