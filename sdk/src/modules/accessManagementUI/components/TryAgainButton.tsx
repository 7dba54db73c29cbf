/*
 * A button without props: its label, looks and action all come from the access module's provider
 * hooks, and a press calls `tryAgain` from the lock data.
 */
import { VButton } from '../../../ui/components';
import { getText } from '../../../ui/components/basic/typographyText';
import { useAccessModuleConfig } from '../providers/config';
import { useAccessModuleCopies } from '../providers/copies';
import { useAccessModuleLockData } from '../providers/lockData';

/** For when no key was found or made: gets it anew. */
export function TryAgainButton() {
  // The colours and corner radius are the `openLockerButton` settings, so changing those changes
  // this button too.
  const config = useAccessModuleConfig();
  const { copy } = useAccessModuleCopies();
  const { tryAgain } = useAccessModuleLockData();
  return (
    <VButton
      gutterTop
      title={getText(copy.openLockerButtonTryAgain)}
      customColor={config.openLockerButtonBackgroundColor}
      customTextColor={config.openLockerButtonColor}
      customBorderRadius={config.openLockerButtonBorderRadius}
      onPress={tryAgain}
    />
  );
}
