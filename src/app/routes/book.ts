import type { Undeclared } from './undeclared';

export type BookRoutes = {
  Book: Undeclared;
  book_details: Undeclared;
  book_dining_confirmation: Undeclared;
};
