import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CheckinStyles } from '../styles/CheckinStyles';
import { GeneralLoadingSpinner } from './GeneralLoadingSpinner';

type Props = {
  picture: ImageSourcePropType;
  pictureStyle?: ImageStyle;
  title: string;
  body: string;
  testIDs: { container: string; content?: string; title?: string; body?: string; foot?: string };
  /** The foot: mostly buttons. */
  children: ReactNode;
};

/** A page without a header that tells how a step has ended, or what comes next. */
export function StepPage({
  picture,
  pictureStyle = CheckinStyles.icon,
  title,
  body,
  testIDs,
  children,
}: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const isList = body.includes('•');
  return (
    <View testID={testIDs.container} style={[CheckinStyles.container, { paddingTop: top }]}>
      <ScrollView testID={testIDs.content} style={styles.scroll} contentContainerStyle={styles.content}>
        <Image source={picture} style={pictureStyle} resizeMode="contain" />
        <Text
          testID={testIDs.title}
          accessibilityRole="header"
          style={CheckinStyles.textTitleCheckinNotAvailable}
        >
          {title}
        </Text>
        <Text
          testID={testIDs.body}
          style={[CheckinStyles.textContentCheckinNotAvailable, isList && styles.list]}
        >
          {body}
        </Text>
      </ScrollView>
      <View testID={testIDs.foot} style={[styles.foot, { paddingBottom: Math.max(bottom, 24) }]}>
        {children}
      </View>
    </View>
  );
}

/** A page without a header that tells what the app is busy with. */
export const WaitingPage = (props: { text: string; testID?: string; textTestID?: string }) => (
  <View testID={props.testID} style={[CheckinStyles.container, styles.waiting]}>
    <GeneralLoadingSpinner size="large" />
    <Text
      testID={props.textTestID}
      accessibilityLiveRegion="polite"
      style={CheckinStyles.textContentVerifyingIdentity}
    >
      {props.text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  list: { textAlign: 'left' },
  foot: { gap: 12, paddingTop: 12, paddingHorizontal: 20 },
  waiting: { justifyContent: 'center', gap: 24, padding: 24 },
});
