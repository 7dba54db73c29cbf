/*
 * Renders one page of the tutorial: a picture that takes the spare height, and below it a panel
 * with progress dots, texts and buttons. The page knows its own position and the number of steps,
 * and from these alone it derives the button's label and its target. Moving between pages goes
 * through the navigator by route name, so no page holds state about the others. Texts come from
 * the copies, colours and sizes from the config.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackKey } from '../../../../../platform/useBackKey';
import { PHONE_HEIGHT } from '../../../../../platform/window';
import { SMALL_SCREEN, VButton, VContainer, VDots, VDynamicImage, VTypography } from '../../../ui/components';
import { getText } from '../../../ui/components/basic/typographyText';
import { scale } from '../../../ui/theme/Theme';
import { useTheme } from '../../../ui/theme/useTheme';
import { FittedPicture } from '../components/FittedPicture';
import { ScreenNames } from '../navigation/ScreenNames';
import { type TutorialStep, useAccessModuleConfig } from '../providers/config';
import { useAccessModuleCopies } from '../providers/copies';

/**
 * Used twice: as the least height of the picture's area and as the exact height of the picture
 * itself.
 */
const PICTURE_HEIGHT = scale.verticalScale(130);
/**
 * Screens below SMALL_SCREEN get the taller panel, 250 instead of 210 before scaling.
 */
const PANEL_HEIGHT = scale.verticalScale(PHONE_HEIGHT < SMALL_SCREEN ? 250 : 210);

/**
 * Counts from zero, so the first page is "Step0". A route has to be registered under exactly this
 * name for the buttons to reach it.
 */
export const stepName = (position: number) => `Step${position}`;

export function TutorialTemplate({
  index,
  title,
  description,
  length,
  image,
}: TutorialStep & { length: number }) {
  const navigation = useNavigation();
  const config = useAccessModuleConfig();
  const { copy } = useAccessModuleCopies();
  const { spacing } = useTheme().theme;
  const insets = useSafeAreaInsets();
  // With three steps, index 2 is the last. It gets the finish label, leads to the entry screen and
  // offers the replay.
  const isLast = index === length - 1;
  // The host's own handler, which closes the whole modal, is newer than that of the modal's stack.
  useBackKey(navigation.goBack);

  // With pop, a route that is already in the stack is returned to, and the pages above it are
  // removed. Replaying from Step2 thus goes back to the existing Step0 instead of stacking a
  // second one on top.
  const goTo = (name: string) => navigation.dispatch(CommonActions.navigate(name, undefined, { pop: true }));

  return (
    <ScrollView contentContainerStyle={styles.page} alwaysBounceVertical={false}>
      <FittedPicture fills minHeight={PICTURE_HEIGHT} style={styles.pictureArea}>
        <VDynamicImage image={image} style={styles.picture} />
      </FittedPicture>
      <VContainer
        style={[styles.panel, { paddingTop: spacing(2), paddingBottom: Math.max(insets.bottom, spacing(1)) }]}
      >
        <VDots
          steps={length}
          index={index}
          size={config.stepDotsSize}
          gap={config.stepDotsGab}
          color={config.stepDotsColor}
          selectedColor={config.stepDotsSelectedColor}
        />
        <VTypography variant="subtitle2" align="center" gutterTop text={title}>
          {'\u00a0'}
        </VTypography>
        <VTypography align="center" text={description} />
        <View style={styles.buttons}>
          <VButton
            gutterTop
            title={getText(isLast ? copy.showMeHowFinishButton : copy.showMeHowNextButton)}
            customColor={config.showMeHowButtonBackgroundColor}
            customTextColor={config.showMeHowButtonColor}
            customBorderRadius={config.showMeHowButtonBorderRadius}
            onPress={() => goTo(isLast ? ScreenNames.ENTRY_SCREEN : stepName(index + 1))}
          />
          {isLast && (
            <VButton
              variant="text"
              size="small"
              title={getText(copy.replayStepsButtonTitle)}
              customTextColor={config.replayStepsButtonTextColor}
              onPress={() => goTo(stepName(0))}
            />
          )}
        </View>
      </VContainer>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  pictureArea: { overflow: 'hidden', backgroundImage: 'linear-gradient(#ffffff, #eeeeee, #eeeeee, #DED9D9)' },
  picture: { width: '100%', height: PICTURE_HEIGHT },
  // A long text or a large system font makes it higher.
  panel: { height: 'auto', minHeight: PANEL_HEIGHT, alignItems: 'center' },
  buttons: { width: '100%', marginTop: 'auto' },
});
