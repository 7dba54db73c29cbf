/*
 * Draws the two panels of the host page: one for an assigned host, one for the desk. Both pass
 * their numbers to the same list, which formats them and makes each a link that opens the call
 * dialog. The panels keep no state, and the message field is handed in from outside, so typing is
 * handled by the page that owns the form.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { SpokenText } from '../../../../platform/spoken/SpokenText';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import type { CasinoHost, HostDesk } from '../../../app/records/rewards';
import { Colors } from '../../../styles/Colors';
import { setAnalyticsAction } from '../../../utils/analytics';
import { showPhoneCallDialog } from '../../../utils/dialogs';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { getFormatPhoneNumber, getHoursText } from './hosts';

/**
 * The number arrives as formatted for display. The action is logged when the dialog is asked for,
 * whatever the member then chooses.
 */
function call(number: string) {
  showPhoneCallDialog(number);
  setAnalyticsAction(
    { name: 'Phone', type: 'Link', linkName: 'Call', page: ANALYTICS_PAGE_NAME.CONTACT_HOST },
    ANALYTICS_EVENT_NAME.CONTACT_HOST_CORALCARD_HOST_PHONE_ACTION,
  );
}

/**
 * Ids and keys come from the position, so two equal numbers do not clash.
 */
const PhoneNumbers = ({ numbers }: { numbers: string[] }) => (
  <View style={styles.numbers}>
    {numbers.map(getFormatPhoneNumber).map((number, position) => {
      const id = `contact_host_phonenumber_${position}`;
      // Odd positions get a line on their left: with four numbers, the second and the fourth. This
      // parts the numbers of a pair but puts no line between one pair and the next.
      const hasSeparator = position % 2 === 1;
      return (
        <View key={id} testID={hasSeparator ? id : undefined} style={shared.row}>
          {hasSeparator && <View style={styles.separator} />}
          <TouchableOpacity
            testID={`${id}_btn`}
            accessibilityRole="link"
            style={styles.number}
            onPress={() => call(number)}
          >
            <Text testID={id} style={shared.link}>
              {number}
            </Text>
          </TouchableOpacity>
        </View>
      );
    })}
  </View>
);

type AssignedProps = {
  host: CasinoHost;
  desk: HostDesk | null;
  /** The message field, for a host who has an e-mail address. */
  children: ReactNode;
};

/**
 * A missing phone becomes an empty array, which flat removes, so no blank link is drawn for it.
 * The desk's phone text goes in whole as one entry, and the formatter takes its first ten digits:
 * a text with two numbers adds one link here. The field passed as children is rendered just for a
 * host with an e-mail address.
 */
export const AssignedHost = ({ host, desk, children }: AssignedProps) => (
  <View testID="contact_host_assignedhost_container" style={styles.panel}>
    <View>
      <Text testID="contact_host_assignedhost_hostname_label" style={shared.note}>
        Host Name
      </Text>
      <Text testID="contact_host_assignedhost_hostname" style={shared.title}>
        {host.firstName} {host.lastName}
      </Text>
    </View>
    <View>
      <Text testID="contact_host_assignedhost_phonenumber_label" style={shared.note}>
        Phone
      </Text>
      <PhoneNumbers numbers={[host.hostPhone || [], desk?.host_na_phone || []].flat()} />
    </View>
    {host.email ? (
      <View testID="contact_host_email_container">
        <Text testID="contact_host_email_label" style={shared.note}>
          Email Address
        </Text>
        <Text testID="contact_host_email" style={shared.paragraph}>
          {host.email}
        </Text>
        <Text style={[shared.text, styles.invitation]}>You can send a message using the form below.</Text>
        {children}
      </View>
    ) : null}
  </View>
);

/**
 * Here the phone text is split at its commas, so each of the desk's numbers gets its own link; a
 * missing text gives an empty list. The hours are rich text, and getHoursText yields an empty
 * string when they are absent or cannot be transformed.
 */
export const NoHostPanel = ({ desk }: { desk: HostDesk }) => (
  <View testID="contact_host_notassignedhost_container" style={styles.panel}>
    <Text testID="contact_host_notassignedhost_description" style={shared.paragraph}>
      {desk.host_na_description}
    </Text>
    <View>
      <Text testID="contact_host_notassignedhost_location" style={shared.subtitle}>
        {desk.host_na_location}
      </Text>
      <PhoneNumbers numbers={desk.host_na_phone ? desk.host_na_phone.split(',') : []} />
    </View>
    <View>
      <Text testID="contact_host_notassignedhost_title" style={shared.subtitle}>
        {desk.host_na_hours_title}
      </Text>
      <SpokenText
        testID="contact_host_notassignedhost_message"
        accessibilityLabel="hoursDescContactHost"
        style={shared.text}
      >
        {getHoursText(desk)}
      </SpokenText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: { padding: 20, gap: 16 },
  numbers: { flexDirection: 'row', flexWrap: 'wrap' },
  number: { minWidth: 44, paddingVertical: 10, paddingRight: 14 },
  separator: { width: 1, height: 18, marginRight: 14, backgroundColor: Colors.MONOCHROME_5 },
  invitation: { marginTop: 20, marginBottom: 8 },
});
