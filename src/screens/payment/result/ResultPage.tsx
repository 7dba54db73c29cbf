/*
 * Lays out a one-button result screen from data alone, so that the screens using it need no markup
 * of their own.
 */
import type { ImageSourcePropType } from 'react-native';
import { Button, type ButtonLook } from '../../../widgets/Button';
import { StepPage } from '../../../widgets/StepPage';
import type { StepLook } from '../../../widgets/stepLooks';

/**
 * Fields may be absent, and `ResultPage` does not look up defaults for them; a caller that wants
 * some must pass them.
 */
export type ResultTexts = { title?: string; content?: string; button?: string };

type Props = {
  look: StepLook;
  buttonLook: ButtonLook;
  image: ImageSourcePropType;
  texts: ResultTexts;
  onPress: () => void;
  /**
   * Derived from `StepPage`, so a change of its IDs reaches the callers' types.
   */
  testIDs: Parameters<typeof StepPage>[0]['testIDs'] & { button: string; label: string };
};

/** A `StepPage` with one button, built from a texts object in the settings' format. */
export const ResultPage = ({ look, buttonLook, image, texts, onPress, testIDs }: Props) => (
  <StepPage
    look={look}
    picture={image}
    title={texts.title ?? ''}
    body={texts.content ?? ''}
    testIDs={testIDs}
  >
    <Button
      look={buttonLook}
      title={texts.button ?? ''}
      testID={testIDs.button}
      titleTestID={testIDs.label}
      onPress={onPress}
    />
  </StepPage>
);
