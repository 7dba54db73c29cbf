/** Where the reward named by the marker RIVOVIZIVIZ is taken. */
export const COMP_DOLLARS_ACCEPTED_MCR =
  'Use your RIVOVIZIVIZ to pay for parking or dining at Marivel Castamer. They are accepted at all restaurants except the Pier Café. Your total combines earned RIVOVIZIVIZ and marketing offers. RIVOVIZIVIZ are valid for 6 months from the date they are earned. Visit the Solmere Rewards Desk for more information.';
