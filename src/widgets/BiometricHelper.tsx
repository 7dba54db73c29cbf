import type { ReactElement, ReactNode } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { authenticate, getBiometryKind } from '../../platform/biometrics';
import type { BiometryKind } from '../../platform/biometrics/types';
import { Modal } from '../../platform/Modal';
import { spoken } from '../../platform/spoken';
import { isIOS } from '../../platform/system';
import { images } from '../assets/images';
import { Colors } from '../styles/Colors';

const onAndroid = (testID: string) => (isIOS() ? undefined : testID);

/** The name and the icon of the biometric method that the phone offers. */
export async function checkAvailabilityBiometrics() {
  const kind = await getBiometryKind().catch(() => null);
  const { name, image } = defineBiometricTypeImage(kind);
  return {
    isSupport: kind !== null,
    title: `${name} for Solmere`,
    description: `Use your ${name} for faster, easier access to your account.`,
    image,
  };
}

function defineBiometricTypeImage(kind: BiometryKind | null) {
  const style = isIOS() ? biometricStyles.biometricImageIOS : biometricStyles.biometricImageAndroid;
  return kind === 'FaceID'
    ? { name: 'Face ID', image: <Image source={images.face_id} style={style} /> }
    : {
        name: isIOS() ? 'Touch ID' : 'Fingerprint',
        image: <Image source={images.touch_id} style={style} />,
      };
}

export async function showBiometric(title: string, reason: string) {
  try {
    await authenticate({ title, reason, cancelLabel: 'Ok' });
    return { isSuccess: true } as const;
  } catch (descError) {
    return { isSuccess: false, descError } as const;
  }
}

/** Offers to sign in by biometry from now on. */
export function biometricPermission(
  title: string,
  description: string,
  image: ReactElement,
  onEnable: () => void,
  onDoNotEnable: () => void,
) {
  return frame(
    title,
    description,
    image,
    <View testID="biometric_disable_enable_container" style={biometricStyles.biometricButtonRow}>
      <TouchableOpacity
        testID="biometric_disable_btn"
        {...spoken('doNotEnableBiometric', 'Do Not Enable')}
        style={[biometricStyles.biometricButtonContainer, biometricStyles.biometricButtonDivider]}
        onPress={onDoNotEnable}
      >
        <Text testID="biometric_disable_text" style={biometricStyles.biometricButton}>
          Do Not Enable
        </Text>
      </TouchableOpacity>
      <TouchableOpacity
        testID="biometric_enable_btn"
        {...spoken('enableBiometric', 'Enable')}
        style={biometricStyles.biometricButtonContainer}
        onPress={onEnable}
      >
        <Text testID="biometric_enable_text" style={biometricStyles.biometricButton}>
          Enable
        </Text>
      </TouchableOpacity>
    </View>,
  );
}

/** Tells that the phone's biometry has to be set up first. */
export function notSupportBiometric(image: ReactElement, onPress: () => void) {
  const name = isIOS() ? 'Touch ID' : 'Fingerprint';
  return frame(
    `${name} isn't set up  on this device`,
    `To set up ${name}, go to Settings on your device.`,
    image,
    <View style={biometricStyles.biometricButtonRow}>
      <TouchableOpacity
        testID={onAndroid('biometric_not_supported_android_btn')}
        style={biometricStyles.biometricButtonContainer}
        onPress={onPress}
      >
        <Text
          testID={onAndroid('biometric_not_supported_android_text')}
          style={biometricStyles.biometricButton}
        >
          OK
        </Text>
      </TouchableOpacity>
    </View>,
  );
}

const frame = (title: string, message: string, image: ReactElement, buttons: ReactNode) => (
  <Modal transparent visible animationType="fade">
    <View testID={onAndroid('biometric_android_overlay_container')} style={biometricStyles.biometricOverlay}>
      <View style={biometricStyles.biometricMask} />
      {isIOS() ? (
        <View style={biometricStyles.biometricContainer}>
          {image}
          <Text style={biometricStyles.biometricTitle}>{title}</Text>
          <Text style={biometricStyles.biometricMessage}>{message}</Text>
          <View style={biometricStyles.biometricLine} />
          {buttons}
        </View>
      ) : (
        <View style={[biometricStyles.biometricContainer, biometricStyles.biometricContainerAndroid]}>
          <View testID="biometric_android_title_container">
            <Text
              testID="biometric_android_title"
              style={[biometricStyles.biometricTitle, biometricStyles.biometricTitleAndroid]}
            >
              {title}
            </Text>
          </View>
          <Text testID="biometric_android_message" style={biometricStyles.biometricMessageAndroid}>
            {message}
          </Text>
          <View testID="biometric_android_description_container" style={biometricStyles.biometricDescription}>
            {image}
            <Text testID="biometric_android_description">Touch Sensor</Text>
          </View>
          {buttons}
        </View>
      )}
    </View>
  </Modal>
);

const biometricStyles = StyleSheet.create({
  biometricOverlay: { flex: 1 },
  biometricMask: { position: 'absolute', inset: 0, backgroundColor: Colors.MONOCHROME_1, opacity: 0.5 },
  biometricContainer: {
    position: 'absolute',
    top: '32%',
    left: '13.5%',
    width: '73%',
    overflow: 'hidden',
    borderRadius: 14,
    backgroundColor: Colors.MONOCHROME_7,
  },
  biometricContainerAndroid: { borderRadius: 4 },
  biometricImageIOS: { width: 56, height: 56, marginTop: 20, resizeMode: 'contain', alignSelf: 'center' },
  biometricImageAndroid: { width: 48, height: 49, resizeMode: 'contain', alignSelf: 'center' },
  biometricTitle: {
    marginTop: 16,
    marginHorizontal: 16,
    fontSize: 17,
    fontWeight: '600',
    textAlign: 'center',
  },
  biometricTitleAndroid: { fontSize: 20 },
  biometricMessage: { margin: 16, marginTop: 4, fontSize: 13, textAlign: 'center' },
  biometricMessageAndroid: { margin: 16, fontSize: 16 },
  biometricDescription: { flexDirection: 'row', alignItems: 'center', gap: 16, margin: 16, marginTop: 0 },
  biometricLine: { height: StyleSheet.hairlineWidth, backgroundColor: Colors.MONOCHROME_1 },
  biometricButtonRow: { flexDirection: 'row' },
  biometricButtonContainer: { flex: 1, height: 43, alignItems: 'center', justifyContent: 'center' },
  biometricButtonDivider: { borderRightWidth: StyleSheet.hairlineWidth, borderColor: Colors.MONOCHROME_1 },
  biometricButton: { fontSize: 17, color: Colors.TEXT_ALERT_BUTTON },
});
