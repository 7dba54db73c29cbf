import { StyleSheet, Text, View } from 'react-native';
import type { SharedGuest } from '../../../app/records/shareWith';
import { Colors } from '../../../styles/Colors';
import { DigitalKeyStyles } from '../../../styles/DigitalKeyStyles';
import { fullNameOf, getInitialEveryWords } from '../../../utils/format';
import { ShareKeyStyles } from './styles';

type Props = { guest: SharedGuest; badge?: string; index?: number };

/** A guest's initials, name and the state of their key. */
export function GuestName({ guest, badge, index = 0 }: Props) {
  const name = fullNameOf(guest).trim();
  const id = (part: string) => `sharewith_slideup_modal_guest_${part}_${index}`;
  const backgroundColor = badge?.toLowerCase() === 'pending' ? Colors.MONOCHROME_23 : Colors.POLYCHROME_2;
  return (
    <View style={[ShareKeyStyles.row, styles.shrinking]}>
      <View style={DigitalKeyStyles.initialName}>
        <Text testID={id('name_initials')} style={DigitalKeyStyles.initialNameText}>
          {getInitialEveryWords(name)}
        </Text>
      </View>
      <View style={styles.shrinking}>
        <View style={DigitalKeyStyles.wrapperFullName}>
          <Text testID={id('fullname')} numberOfLines={2} style={DigitalKeyStyles.textFullNameAddGuest}>
            {name}
          </Text>
        </View>
        {badge ? (
          <View style={[DigitalKeyStyles.wrapperStatusLink, { backgroundColor }]}>
            <Text testID={id('keystatus')} style={DigitalKeyStyles.statusLinkBackgroundPending}>
              {badge}
            </Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  shrinking: { flexShrink: 1 },
});
