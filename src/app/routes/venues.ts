import type { Undeclared } from './undeclared';

export type VenueRoutes = {
  select_dates: Undeclared;
  book_rooms: Undeclared;
  rooms_suites: Undeclared;
  room_details: Undeclared;
  floor_plan: Undeclared;
  shops: Undeclared;
  transportation: Undeclared;
  experience: Undeclared;
  favorites: Undeclared;
};
