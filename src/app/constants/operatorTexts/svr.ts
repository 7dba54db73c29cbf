/** Where the reward named by the marker RIVOVIZIVIZ is taken. */
export const COMP_DOLLARS_ACCEPTED_SVR =
  'RIVOVIZIVIZ are accepted at all Solmere and Marivel Velmora restaurants except the Harbor Grill, the Garden Counter and the Pool Kitchen, and at select hotel and retail outlets. RIVOVIZIVIZ are valid for 12 months from the date they are earned. Visit the Solmere Rewards Desk for details.\nClick the button below for a list of RIVOVIZIVIZ redemption restaurants, retail stores and other amenities.';
