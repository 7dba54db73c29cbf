/*
 * Lays out a sideways scrolling strip of pressable tiles, each with the name of a credit, a
 * chevron and the value that shownValueOf gives for it. The strip keeps no state: the parent
 * passes the items in and gets the pressed one back whole through onRewardCreditPress, so what a
 * press opens is decided there.
 */
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { images } from '../../../assets/images';
import { Colors } from '../../../styles/Colors';
import { Shimmer } from '../../../widgets/Shimmer';
import { CreditText } from '../CreditText';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { type RewardCreditItem, shownValueOf } from './summary';

type Props = {
  /**
   * The order given is the order on screen, and the test IDs are numbered by it. React tells the
   * tiles apart by item.key instead, so two items must not share a key.
   */
  creditsData: RewardCreditItem[];
  /**
   * Hides the values alone behind a shimmer. Names stay readable and the tiles stay pressable
   * meanwhile.
   */
  isLoading: boolean;
  onRewardCreditPress: (item: RewardCreditItem) => void;
};

/** One tile for each kind of credit. */
export const RewardCredits = ({ creditsData, isLoading, onRewardCreditPress }: Props) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
    {creditsData.map((item, index) => (
      <TouchableOpacity
        key={item.key}
        testID={`reward_summary_credit_${index}`}
        accessibilityRole="button"
        style={[shared.card, styles.tile]}
        onPress={() => onRewardCreditPress(item)}
      >
        <View testID={`reward_summary_credit_type${index}`} style={shared.row}>
          <CreditText
            text={item.creditName}
            numberOfLines={1}
            maxFontSizeMultiplier={1.1}
            style={styles.name}
          />
          <Image source={images['chevron-right']} tintColor={Colors.MONOCHROME_3} style={styles.chevron} />
        </View>
        <Shimmer isLoading={isLoading} containerStyle={{ width: 100, height: 30 }}>
          <Text
            testID={`reward_summary_credit_value_${index}`}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={styles.value}
          >
            {shownValueOf(item)}
          </Text>
        </Shimmer>
      </TouchableOpacity>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  tiles: { gap: 12, paddingVertical: 16, paddingHorizontal: 20 },
  tile: { width: 150, height: 100, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 6 },
  name: { fontSize: 14, color: Colors.MONOCHROME_2 },
  chevron: { width: 12, height: 12, marginLeft: 4 },
  value: { minHeight: 30, fontSize: 22, lineHeight: 30, fontWeight: 'bold', color: Colors.MONOCHROME_2 },
});
