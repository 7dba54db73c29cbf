/*
 * Fills `Modal` with an optional image, a title, a description and one button. Visibility stays
 * with the caller, whose `show` and `handleClose` pass straight through.
 */
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { VButton } from '../VButton';
import { Modal, type ModalProps } from './Modal';
import { VDynamicImage } from './VDynamicImage';
import { VTypography } from './VTypography';

type Props = Omit<ModalProps, 'children'> & {
  image?: ImageSourcePropType;
  title?: string;
  description?: string;
  buttonTitle?: string;
  onButtonClick?: () => void;
};

/**
 * The button calls only `onButtonClick`, so a caller who wants it to close the dialog has to clear
 * `show` there. Without an image, `VDynamicImage` renders nothing and leaves no gap.
 */
export const VInfoModal = ({
  image,
  title,
  description,
  buttonTitle,
  onButtonClick,
  ...modalProps
}: Props) => (
  <Modal {...modalProps}>
    <View style={styles.column}>
      <VDynamicImage image={image} style={styles.image} />
      <VTypography style={styles.title}>{title}</VTypography>
      <VTypography style={styles.description}>{description}</VTypography>
    </View>
    <VButton title={buttonTitle} onPress={onButtonClick} />
  </Modal>
);

const styles = StyleSheet.create({
  column: { marginHorizontal: 20, marginVertical: 40, alignItems: 'center' },
  image: { width: 80, height: 80, marginBottom: 20 },
  title: { fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  description: { marginTop: 20, fontSize: 14, textAlign: 'center' },
});
