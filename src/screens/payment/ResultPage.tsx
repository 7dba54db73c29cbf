import type { ImageSourcePropType } from 'react-native';
import { Button } from '../../widgets/Button';
import { StepPage } from '../../widgets/StepPage';

export type ResultTexts = { title?: string; content?: string; button?: string };

type Props = {
  image: ImageSourcePropType;
  texts: ResultTexts;
  onPress: () => void;
  testIDs: Parameters<typeof StepPage>[0]['testIDs'] & { button: string; label: string };
};

/** A step's page with one button, from a record of texts as the settings hold them. */
export const ResultPage = ({ image, texts, onPress, testIDs }: Props) => (
  <StepPage picture={image} title={texts.title ?? ''} body={texts.content ?? ''} testIDs={testIDs}>
    <Button
      title={texts.button ?? ''}
      testID={testIDs.button}
      titleTestID={testIDs.label}
      onPress={onPress}
    />
  </StepPage>
);
