import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { SIGNED_OUT } from '../constants/ownActionTypes';
import type {
  DigitalKeyListEntry,
  DigitalKeyToken,
  DigitalKeyValidation,
  KeyFailure,
} from '../records/digitalKey';
import { fieldReducer } from './fieldReducer';
import type { SignedOutAction } from './sharedActions';

type DigitalKeyState = {
  /** Null after a sign-out. */
  listDigitalKey: DigitalKeyListEntry[] | null;
  digitalKeyValidation: DigitalKeyValidation | null;
  digitalKeyToken: DigitalKeyToken | null;
  digitalKeyToggleEnabled: boolean | null;
  /** What the kiosk reads. */
  barcodeContent: string | KeyFailure | null;
};

const initialState = (): DigitalKeyState => ({
  listDigitalKey: [],
  digitalKeyValidation: null,
  digitalKeyToken: null,
  digitalKeyToggleEnabled: null,
  barcodeContent: null,
});

const replaceField = fieldReducer(initialState, {
  [ACTION.LIST_DIGITAL_KEY]: 'listDigitalKey',
  [ACTION.FETCH_DIGITAL_KEY_VALIDATION]: 'digitalKeyValidation',
  [ACTION.FETCH_DIGITAL_KEY_TOKEN]: 'digitalKeyToken',
  [ACTION.DK_TOGGLE_ENABLED]: 'digitalKeyToggleEnabled',
  [ACTION.FETCH_BARCODE_CONTENT]: 'barcodeContent',
});

type DigitalKeyAction = Parameters<typeof replaceField>[1] | SignedOutAction;

export function digitalKeyReducer(state = initialState(), action: DigitalKeyAction): DigitalKeyState {
  if (action.type === SIGNED_OUT) return { ...initialState(), listDigitalKey: null };
  return replaceField(state, action);
}
