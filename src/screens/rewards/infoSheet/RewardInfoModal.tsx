/*
 * Shows the sheet for one reward tile and, for comp dollars, a second view with the expirations.
 * The tile's key picks the contents and the least height, and a small view state picks which panel
 * is up and from which edge it comes. Closing runs in two steps: the parent sets openModal to
 * false, the Sheet slides out, and its onGone then unmounts the modal. The parent has to keep this
 * component mounted until that slide is over.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal } from '../../../../platform/Modal';
import { useBackKey } from '../../../../platform/useBackKey';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import type { PointBalance } from '../../../app/records/rewards';
import { useAppSelector } from '../../../app/store/hooks';
import { Colors } from '../../../styles/Colors';
import { triggerAnalytics } from '../../../utils/analytics';
import { isFirstProperty } from '../../../utils/site';
import { type RewardCreditItem, shownValueOf } from '../summary/summary';
import { CompDollarExpirationModal } from './CompDollarExpirationModal';
import { CompDollarButtons, CompDollarInfo } from './CompDollarInfo';
import { FreeCreditInfo, SlotPointsInfo } from './CreditInfo';
import { Sheet, SheetHeader } from './Sheet';

type Props = {
  openModal: boolean;
  rewardData: RewardCreditItem;
  pointBalance: PointBalance['pointBalance'];
  onModalClose: () => void;
  onLearnMoreRewardsPress: () => void;
  onViewRedemptionPress: () => void;
};

/** Explains one tile's balance. Sheet and expirations share one modal: iOS shows no second one while the first moves. */
export function RewardInfoModal({ openModal, ...props }: Props) {
  // Unmount the modal once the sheet has slid away, before the screen does, so that the page gets touches again.
  const [isGone, setIsGone] = useState(false);
  // Sets state while rendering, which React allows here because the condition is false on the next
  // pass. Reopening thus mounts a new Sheets, whose view starts at "sheet" again.
  if (openModal && isGone) setIsGone(false);
  return isGone ? null : <Sheets {...props} openModal={openModal} onGone={() => setIsGone(true)} />;
}

function Sheets({
  openModal,
  rewardData,
  pointBalance,
  onModalClose,
  onGone,
  ...presses
}: Props & { onGone: () => void }) {
  const hasExpirations = useAppSelector((state) => state.common.featureFlags.compDollarExpiration);
  // There are two values for the same sheet so that the first showing rises from the bottom, while
  // the return from the expirations comes in from the left.
  const [view, setView] = useState<'sheet' | 'expirations' | 'sheetAgain'>('sheet');
  const { key, creditName } = rewardData;
  const value = shownValueOf(rewardData);

  // Runs when Sheets mounts or the key changes, so coming back from the expirations does not count
  // as another opening.
  useEffect(() => {
    if (key === 'COMP_DOLLARS') triggerAnalytics(ANALYTICS_EVENT_NAME.RIVOVIZIVIZ_MODAL_OPEN);
  }, [key]);

  const onCompDollarExpirationPress = () => {
    triggerAnalytics(ANALYTICS_EVENT_NAME.RIVOVIZIVIZ_EXPIRY_MODAL_OPEN);
    setView('expirations');
  };
  // Serves the back key, the modal's own close request and the back button of the expirations. It
  // steps back one view at a time: expirations, then sheetAgain, then closed.
  const goBack = () => {
    // While the sheet slides out a further back press does nothing; otherwise it could change the
    // view in mid-slide or call onModalClose a second time.
    if (!openModal) return;
    if (view === 'expirations') setView('sheetAgain');
    else onModalClose();
  };
  useBackKey(goBack);

  // Least heights as shares of the window. Comp dollars at the first property with expirations on
  // get 0.75, which is 600 on a window 800 high, and otherwise 0.65, which is 520.
  const shares = {
    COMP_DOLLARS: hasExpirations && isFirstProperty() ? 0.75 : 0.65,
    FREE_CREDIT: 0.8,
    SLOT_POINTS: 0.4,
  };
  // The key on each Sheet forces a new mount when the view changes. A Sheet reads its starting
  // edge only once, so without the key the next panel would appear in place without sliding.
  return (
    <Modal
      isOpen={openModal}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={goBack}
    >
      <View style={[styles.layer, openModal ? styles.backdrop : styles.leaving]}>
        {view === 'expirations' ? (
          <Sheet key={view} isOpen={openModal} from="right" share={0.65} onGone={onGone}>
            <CompDollarExpirationModal
              creditBalance={value}
              onModalBack={goBack}
              onModalClose={onModalClose}
              {...presses}
            />
          </Sheet>
        ) : (
          <Sheet
            key={view}
            isOpen={openModal}
            from={view === 'sheet' ? 'bottom' : 'left'}
            share={shares[key]}
            onGone={onGone}
          >
            <SheetHeader
              title={creditName}
              testIDs={{
                row: `rewards_info_modal_header_container_${key}`,
                title: `rewards_info_modal_header_title_text_${key}`,
                close: `rewards_info_modal_header_close_cta_${key}`,
              }}
              onClose={onModalClose}
            />
            {key === 'COMP_DOLLARS' && (
              <CompDollarInfo
                value={value}
                buttons={<CompDollarButtons idPrefix="rewards_info_rivoviziviz" {...presses} />}
                onExpirationsPress={onCompDollarExpirationPress}
              />
            )}
            {key === 'FREE_CREDIT' && (
              <FreeCreditInfo
                pointBalance={pointBalance}
                onLearnMorePress={presses.onLearnMoreRewardsPress}
              />
            )}
            {key === 'SLOT_POINTS' && <SlotPointsInfo value={value} />}
          </Sheet>
        )}
      </View>
    </Modal>
  );
}

/**
 * The layer puts the panel at the foot and cuts off what is still outside the edges. On closing,
 * the backdrop colour goes at once while the panel is still moving.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  backdrop: { backgroundColor: Colors.MODAL_BACKGROUND },
  // A second touch must not press what slides by under the finger.
  leaving: { pointerEvents: 'box-only' },
});
