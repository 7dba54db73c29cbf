import { GetEnvironmentValueOf } from '../environment/environment';
import { PROGRAM_BENEFITS, PROGRAM_WELCOME } from './operatorTexts/company';
import { COMP_DOLLARS_ACCEPTED_MCR } from './operatorTexts/mcr';
import { COMP_DOLLARS_ACCEPTED_SVR } from './operatorTexts/svr';

const rewardsUnavailable = (phone: string) =>
  `Difficulty loading Solmere Rewards. Please try again later or call ${phone} for immediate assistance.`;

// The words VADURODOZO and RIVOVIZIVIZ are markers: `utils/emphasis` shows the reward's real name for them.
export const REWARD_BALANCE_CARD_TEXT = 'Solmere Rewards';
export const REWARD_BALANCE_CARD_BULLET = '•';
export const REWARD_BALANCE_CARD_TIER_CREDITS_TEXT = 'Tier Credits';
export const REWARD_BALANCE_CARD_COMP_TEXT = 'COMP';
export const REWARD_BALANCE_CARD_DOLLARS_TEXT = 'DOLLARS';
export const REWARD_BALANCE_CARD_FREE_TEXT = 'FREE';
export const REWARD_BALANCE_CARD_CREDITS_TEXT = 'CREDIT';
export const REWARD_BALANCE_CARD_SLOT_TEXT = 'SLOT';
export const REWARD_BALANCE_CARD_POINTS_TEXT = 'POINTS';
export const REWARD_CARD_ERROR_MESSAGE = 'Difficulty loading Solmere Rewards.\\nPlease try again later.';
export const REWARD_CARD_TRY_AGAIN = 'TRY AGAIN';

export const REWARD_SUMMARY_SR_BENEFITS = 'SOLMERE REWARDS BENEFITS';
export const REWARD_SUMMARY_HOST = 'HOST';
export const REWARD_SUMMARY_SCAN = 'SCAN';
export const REWARD_SUMMARY_SCAN_QR_DESC = 'PLEASE SCAN QR CODE AT THE KIOSK';
export const REWARD_SUMMARY_LEARN_MORE_ABOUT_SR = 'Learn more about Solmere Rewards';
export const REWARD_SUMMARY_LEARN_MORE = 'LEARN MORE';
export const REWARD_SUMMARY_ERROR_TITLE = 'Solmere Rewards Unavailable';
export const REWARD_SUMMARY_ERROR_MESSAGE_SVR = rewardsUnavailable(
  GetEnvironmentValueOf('PHONES.SVR.REWARDS_ASSISTANCE'),
);
export const REWARD_SUMMARY_ERROR_MESSAGE_MCR = rewardsUnavailable(
  GetEnvironmentValueOf('PHONES.MCR.REWARDS_ASSISTANCE'),
);
export const REWARD_SUMMARY_TRY_AGAIN = 'TRY AGAIN';
export const REWARD_SUMMARY_SHOP_REWARDS = 'Shop Solmere Rewards';
export const REWARD_SUMMARY_SHOP_REWARDS_DESC = `Use your RIVOVIZIVIZ to purchase exclusive items from ${GetEnvironmentValueOf('REWARDS_SHOP_URL')}`;
export const REWARD_SUMMARY_REDEMPTION_LIST = 'REDEMPTION LIST';
export const REWARD_SUMMARY_SLOT_POINT_BALANCE = 'SLOT POINT BALANCE';
export const REWARD_SUMMARY_SLOT_SVR_DESC =
  'Slot point balance includes slot points earned at Solmere and Marivel Velmora or Marivel Castamer. Slot points earned at Solmere and Marivel Velmora are valid for 12 months after earning and can be converted into VADURODOZO at a minimum redemption amount of $5 in VADURODOZO for 500 slot points.';
export const REWARD_SUMMARY_SLOT_MCR_DESC =
  'Slot point balance includes slot points earned at Marivel Castamer or Solmere and Marivel Velmora. Slot points earned at Marivel Castamer are valid for 6 months after earning and can be converted into VADURODOZO at a minimum redemption amount of $5 in VADURODOZO for 500 slot points.';
export const REWARD_SUMMARY_FREE_AVAILABLE_TITLE = 'Available at Velmora or Castamer';
export const REWARD_SUMMARY_FREE_AVAILABLE_DESC_SVR =
  'This VADURODOZO balance is valid at Solmere and Marivel Velmora or Marivel Castamer. This balance consists of amounts converted from property slot points that are valid for 30 days after conversion and are valid for 12 months after being earned.';
export const REWARD_SUMMARY_FREE_AVAILABLE_DESC_MCR =
  'This VADURODOZO balance is valid at Marivel Castamer or Solmere and Marivel Velmora. This balance consists of amounts converted from property slot points that are valid for 30 days after conversion and are valid for 12 months after being earned.';
export const REWARD_SUMMARY_FREE_EXCL_TITLE_SVR = 'Exclusively at Velmora';
export const REWARD_SUMMARY_FREE_EXCL_TITLE_MCR = 'Exclusively at Castamer';
export const REWARD_SUMMARY_FREE_REEDEM_DESC_SVR =
  'This VADURODOZO balance is valid at Solmere and Marivel Velmora. All promotional VADURODOZO validation dates are specified in the marketing offers.';
export const REWARD_SUMMARY_FREE_REEDEM_DESC_MCR =
  'This free slot play balance is valid at Marivel Castamer. All promotional free slot play validation dates are specified in the marketing offers.';
export const REWARD_SUMMARY_FREE_LEARN_MORE = 'LEARN MORE ABOUT VADURODOZO';
export const REWARD_SUMMARY_COMP_DESC_SVR = COMP_DOLLARS_ACCEPTED_SVR;
export const REWARD_SUMMARY_COMP_DESC_MCR = COMP_DOLLARS_ACCEPTED_MCR;
export const REWARD_SUMMARY_COMP_ABOUT_REWARDS = 'LEARN MORE ABOUT SOLMERE REWARDS';
export const REWARD_SUMMARY_COMP_REDEMPTION_LIST = 'VIEW RIVOVIZIVIZ REDEMPTION LIST';

export const REWARD_PROGRAM_DETAIL_SCREEN = {
  SOLMERE_REWARDS_HEADER_TITLE: 'LEARN MORE',
  SOLMERE_REWARDS_HEADER_TEXT: PROGRAM_WELCOME,
  LOGGEDIN_NON_LOGGEDIN_PANEL_TITLE: 'Highly Rewarding',
  LOGGEDIN_NON_LOGGEDIN_PANEL_DESCRIPTION: PROGRAM_BENEFITS,
  LEARN_MORE_ABOUT_BENEFITS: 'Learn More About Our Benefits Tier',
} as const;

export const SOLMERE_WALLET = { REDEEM_OFFER: 'REDEEM OFFER' } as const;

export const RIVOVIZIVIZ_EXPIRATION = {
  RIVOVIZIVIZ: 'RIVOVIZIVIZ',
  BALANCE_AS_OF_INFO:
    '*RIVOVIZIVIZ balance as of **date**. For reference only; actual balance may vary. Visit the Solmere Rewards Desk for official inquiries.',
  UPCOMING_EXPIRATION_LINK: 'View Upcoming Expirations',
  REMAINING_BALANCE: 'Balance: {balance}',
  EXPIRING_TEXT: 'Expiring',
  COMP_DOLLARS_EXPIRY_ERROR: 'Unable to load upcoming RIVOVIZIVIZ expirations. Please try again later.',
} as const;
