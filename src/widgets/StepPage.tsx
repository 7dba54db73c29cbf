import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  ScrollView,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnnounced } from '../../platform/announced';
import { CheckinStyles } from '../styles/CheckinStyles';
import { GeneralLoadingSpinner } from './GeneralLoadingSpinner';
import type { StepLook } from './stepLooks';

type Props = {
  look: StepLook;
  picture: ImageSourcePropType;
  title: string;
  body: string;
  testIDs: { container: string; content?: string; title?: string; body?: string; foot?: string };
  /** The foot: mostly buttons. */
  children: ReactNode;
};

/** A page without a header that tells how a step has ended, or what comes next. */
export function StepPage({ look, picture, title, body, testIDs, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View testID={testIDs.container} style={[look.page, { paddingTop: top, paddingBottom: bottom }]}>
      <ScrollView
        testID={testIDs.content}
        style={styles.scroll}
        contentContainerStyle={[styles.content, look.content]}
      >
        <Image source={picture} style={look.picture} resizeMode="contain" />
        <Text testID={testIDs.title} accessibilityRole="header" style={look.title}>
          {title}
        </Text>
        <Text testID={testIDs.body} style={look.body}>
          {body}
        </Text>
      </ScrollView>
      <View testID={testIDs.foot} style={look.foot}>
        {children}
      </View>
    </View>
  );
}

const WAITING = {
  page: CheckinStyles.viewContentVerifyingIdentity,
  text: CheckinStyles.textContentVerifyingIdentity,
};

type WaitingProps = {
  text: string;
  look?: { page: ViewStyle; text: TextStyle };
  testID?: string;
  textTestID?: string;
};

/** A page without a header that tells what the app is busy with. */
export const WaitingPage = ({ look = WAITING, ...props }: WaitingProps) => (
  <View testID={props.testID} style={[CheckinStyles.container, look.page]}>
    <GeneralLoadingSpinner size="large" />
    <Text testID={props.textTestID} {...useAnnounced(props.text)} style={look.text}>
      {props.text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  scroll: { flex: 1, alignSelf: 'stretch' },
  content: { flexGrow: 1, justifyContent: 'center' },
});
