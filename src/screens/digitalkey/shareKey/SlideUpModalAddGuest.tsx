import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import type { ReservationRecord } from '../../../app/records/reservation';
import type { SharedGuest } from '../../../app/records/shareWith';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { getImage } from '../../../utils/url';
import { CountriesDropdown, type CountryEntry } from '../../../widgets/CountriesDropdown';
import { AddGuestForm, type Country } from './AddGuestForm';
import { GuestList } from './GuestList';
import { hasStatus } from './guestRules';
import { doCancelInvitation, doSendInvitation, loadGuests } from './invitation';
import { ListedGuest, PendingGuest, type ResendStatus } from './SelectedGuest';
import { Sheet } from './Sheet';

type Props = {
  /** The stay whose key is shared. */
  reservationData: ReservationRecord;
  /** The parent unmounts the sheet; requests that were started in it continue. */
  onClickCloseModal: () => void;
};

const HOME_COUNTRY: Country = { countryCode: '+1', countryFlag: '' };
const RESEND_LOCK = 30_000;

/** Shares the key of a stay. Once mounted, it loads the guests of the stay and slides up with them. */
export function SlideUpModalAddGuest({ reservationData, onClickCloseModal }: Props) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const isLoading = useAppSelector((state) => state.shareWith.isLoadUserListShareWith);
  const [view, show] = useState<'loading' | 'list' | 'form' | SharedGuest>('loading');
  const [country, setCountry] = useState(HOME_COUNTRY);
  const [isPicking, setPicking] = useState(false);
  const [resendStatus, setResendStatus] = useState<ResendStatus>('open');
  const confirmationId = reservationData.confirmation_id ?? '';

  useEffect(() => {
    if (view === 'loading') dispatch(loadGuests(confirmationId, true)).then(() => show('list'));
  }, [dispatch, confirmationId, view]);

  const lockTime = Number(settings?.shareWith?.resendLinkDuration) || RESEND_LOCK;
  useEffect(() => {
    if (resendStatus !== 'sent') return;
    const timer = setTimeout(() => setResendStatus('open'), lockTime);
    return () => clearTimeout(timer);
  }, [resendStatus, lockTime]);

  function onCloseModal() {
    Keyboard.dismiss();
    onClickCloseModal();
  }

  function goBackShareWithList() {
    setCountry(HOME_COUNTRY);
    show('loading');
  }

  function onClickSendLink(guest: SharedGuest) {
    onCloseModal();
    dispatch(doSendInvitation(confirmationId, guest, 'send'));
  }

  async function resendLink(guest: SharedGuest) {
    setResendStatus('sending');
    const isSent = await dispatch(doSendInvitation(confirmationId, guest, 'resend'));
    setResendStatus(isSent ? 'sent' : 'open');
  }

  function cancelInvitationShareWith(guest: SharedGuest) {
    dispatch(doCancelInvitation(confirmationId, guest));
    onCloseModal();
  }

  function clickCountryCode() {
    Keyboard.dismiss();
    setPicking(true);
  }

  function onSelectCountryCode({ alpha2Code, callingCodes }: CountryEntry) {
    const countryFlag = getImage(`${settings?.countryFlagUrl ?? ''}${alpha2Code}.png`, settings);
    setCountry({ countryCode: `+${callingCodes[0]}`, countryFlag });
    setPicking(false);
  }

  if (view === 'loading') return null;

  function renderView(shown: 'list' | 'form' | SharedGuest) {
    if (shown === 'list')
      return (
        <GuestList
          reservation={reservationData}
          onSelect={show}
          onAdd={() => show('form')}
          onReload={() => dispatch(loadGuests(confirmationId, false))}
          onClose={onCloseModal}
        />
      );
    if (shown === 'form')
      return <AddGuestForm {...country} onClickCountryCode={clickCountryCode} onSend={onClickSendLink} />;
    if (hasStatus(shown, 'pending'))
      return (
        <PendingGuest
          guest={shown}
          resendStatus={resendStatus}
          onResend={() => resendLink(shown)}
          onCancel={() => cancelInvitationShareWith(shown)}
        />
      );
    return shown.keyStatus ? null : <ListedGuest guest={shown} />;
  }

  const content = renderView(view);
  const closePicker = () => setPicking(false);
  return (
    <Sheet
      isBusy={view === 'list' && isLoading}
      picker={
        isPicking && (
          <CountriesDropdown
            isShowPhoneCode
            context={null}
            onPressAction={onSelectCountryCode}
            onPressBlankSpace={closePicker}
          />
        )
      }
      front={isPicking || view}
      onBack={content && view !== 'list' ? goBackShareWithList : undefined}
      onClose={onCloseModal}
      onBackKey={isPicking ? closePicker : onCloseModal}
    >
      {content}
    </Sheet>
  );
}
