import type { PushEndpointEntry } from '../../app/records/settings';

/**
 * For each path, the first row of the needed type wins. The browser app opens a link that its own URL names:
 * `/?link=com.solmere.mobileapp://<path>`.
 */
export const pushEndpoints: PushEndpointEntry[] = [
  {
    component: 'book',
    type: 'parameter',
    navigation: 'book_details',
    tab: '',
    params: {
      onClickImageUrl: 'onClickImageUrl',
    },
    internalParams: {
      title: 'Rooms',
    },
    isExtra: false,
  },
  {
    component: 'book',
    type: 'simple',
    navigation: 'Book',
    tab: 'Book',
    params: {},
    internalParams: {},
    isExtra: false,
  },
  {
    component: 'checkOutSummary',
    type: 'parameter',
    navigation: 'home',
    tab: '',
    params: {
      sitecore_id: 'sitecore_id',
    },
    internalParams: {},
    isExtra: true,
  },
  {
    component: 'dining',
    type: 'parameter',
    navigation: 'book_details',
    tab: '',
    params: {
      onClickImageUrl: 'onClickImageUrl',
    },
    internalParams: {
      title: 'Dining',
      product_type: 'Dining',
    },
    isExtra: false,
  },
  {
    component: 'dining',
    type: 'simple',
    navigation: 'Book',
    tab: 'Dining',
    params: {},
    internalParams: {},
    isExtra: false,
  },
  {
    component: 'home',
    type: 'simple',
    navigation: 'home',
    tab: '',
    params: {},
    internalParams: {},
    isExtra: false,
  },
  {
    component: 'nightlife',
    type: 'parameter',
    navigation: 'book_details',
    tab: '',
    params: {
      onClickImageUrl: 'onClickImageUrl',
    },
    internalParams: {
      isFromDining: false,
      isFromShow: false,
      showType: 'nightlife',
      title: 'Nightlife',
    },
    isExtra: false,
  },
  {
    component: 'nightlife',
    type: 'simple',
    navigation: 'Book',
    tab: 'Nightlife',
    params: {},
    internalParams: {},
    isExtra: false,
  },
  {
    component: 'offers',
    type: 'simple',
    navigation: 'Offers',
    tab: '',
    params: {},
    internalParams: {},
    isExtra: false,
  },
  {
    component: 'precheckindetails',
    type: 'parameter',
    navigation: 'home',
    tab: '',
    params: {
      reservation_id: 'reservation_id',
    },
    internalParams: {
      notification: 'precheckindetails',
    },
    isExtra: true,
  },
  {
    component: 'promotions',
    type: 'simple',
    navigation: 'Offers',
    tab: '',
    params: {},
    internalParams: {},
    isExtra: false,
  },
  {
    component: 'qrcheckIn',
    type: 'parameter',
    navigation: 'home',
    tab: '',
    params: {
      reservation_id: 'reservation_id',
    },
    internalParams: {},
    isExtra: true,
  },
  {
    component: 'rooms',
    type: 'parameter',
    navigation: 'book_details',
    tab: '',
    params: {
      onClickImageUrl: 'onClickImageUrl',
    },
    internalParams: {
      title: 'Rooms',
    },
    isExtra: false,
  },
  {
    component: 'rooms',
    type: 'simple',
    navigation: 'Book',
    tab: 'Book',
    params: {},
    internalParams: {},
    isExtra: false,
  },
  {
    component: 'show',
    type: 'parameter',
    navigation: 'book_details',
    tab: '',
    params: {
      onClickImageUrl: 'onClickImageUrl',
    },
    internalParams: {
      isFromDining: false,
      isFromShow: true,
      title: 'nightlife',
    },
    isExtra: false,
  },
  {
    component: 'show',
    type: 'simple',
    navigation: 'Book',
    tab: 'Show',
    params: {},
    internalParams: {},
    isExtra: false,
  },
  {
    component: 'inbox',
    type: 'simple',
    navigation: 'inbox',
    tab: '',
    params: {},
    internalParams: {},
    isExtra: false,
  },
  {
    component: 'digitalkey',
    type: 'parameter',
    navigation: 'digital_key',
    tab: '',
    params: {
      confirmationId: 'confirmationId',
    },
    internalParams: {},
    isExtra: false,
  },
];
