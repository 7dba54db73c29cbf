import type { PropertySettings } from '../records/settings';
import type { MenuExtra } from './frame';

export type SelectDatesExtra = {
  /** Whose telephone number is offered for a long stay; without it that of the selected property. */
  siteId?: string | null;
  /** The first day on offer: "2026-12-24". Without it today, as the phone or the restaurant knows it. */
  firstDay?: string;
  /** One day for a table, in place of the nights of a stay. */
  isFromDining?: boolean;
  /** Whose time zone says which day it is at the restaurant. */
  selectedSettingsAction?: PropertySettings | null;
};

/** The menu and the home screen's rails pass `extra`, but the screens do not read it. */
type Landing = { extra?: MenuExtra | string } | undefined;

export type VenueRoutes = {
  select_dates: { extra?: SelectDatesExtra } | undefined;
  book_rooms: Landing;
  rooms_suites: Landing;
  room_details: {
    /** The slug of the room's page. */
    detailsId: string;
    /** The analytics event for a page that fails to load, and the room name to send with it. */
    eventName?: string;
    mobile_page_title?: string;
    title?: string | null;
  };
  floor_plan: { extra: { headerTitle: string; targetUrl: string } };
  shops: Landing;
  transportation: Landing;
  experience: Landing;
  favorites: Landing;
};
