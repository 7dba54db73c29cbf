/*
 * Holds whether the front desk sheet is open, and dials the configured number.
 */
import { useState } from 'react';
import { openURL } from '../../../../../../platform/links';
import { LOG } from '../../../../api/logger';
import { useAccessModuleConfig } from '../../providers/config';

export function useFrontDesk() {
  const { frontDeskNumber } = useAccessModuleConfig();
  const [isFrontDeskModalVisible, setIsVisible] = useState(false);
  return {
    isFrontDeskModalVisible,
    openFrontDesk: () => setIsVisible(true),
    closeFrontDesk: () => setIsVisible(false),
    handleFrontDesk: () => {
      if (!frontDeskNumber) return;
      // The failure is logged here, since callers get no promise back and could not handle it.
      openURL(`tel:${frontDeskNumber}`).catch((error) => LOG.error(error, 'Failed to call the front desk'));
    },
  };
}
