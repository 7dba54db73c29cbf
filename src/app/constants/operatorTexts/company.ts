export const LEGAL_NOTICE =
  '© Solmere Resorts. All rights reserved.\nMust be 21 or older to enter the casino.';

export const PROGRAM_WELCOME =
  'Welcome to Solmere Rewards, the tiered program that grows with every visit. Earn Tier Credits whenever you stay, dine and play, and enjoy more at each level. If you carried a Coral Card or were a Solmere Insider, you are already part of the new program and keep what you have earned so far.';

export const PROGRAM_BENEFITS =
  'Solmere Rewards gives something back for nearly everything you do at our resorts. Members save on hotel stays, earn rewards from table games and slots, and collect dining credits to use at many of our restaurants. As your tier rises you also receive priority access at check in, at restaurants and at selected events, together with member savings at the spa and in our shops. Present your card or your QR code each time you visit, so that nothing you earn is missed.';
