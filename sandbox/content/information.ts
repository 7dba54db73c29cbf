/*
 * Holds the questions and answers and the terms of use, and wraps them as two JSON documents for a
 * property. The texts are shared; what differs by property comes from `houses` and is filled in
 * when `informationDocuments` is called.
 */
import type { SiteCode } from '../resort.ts';
import { type Entry, entry } from './entries.ts';

/**
 * `lobby` and `cars` are set into the middle of sentences, so they start in lower case and carry
 * their article: "With the bell desk in the river lobby, before and after your stay."
 */
const houses = {
  SVR: { name: 'Solmere Velmora', lobby: 'the main lobby', cars: 'the north door' },
  MCR: { name: 'Marivel Castamer', lobby: 'the river lobby', cars: 'the pier' },
};

/**
 * Turns a plain map of question to answer into the list form, in the order of writing. The label
 * doubles as the title, and every category and question is switched on.
 */
const category = (navigation: string, label: string, questions: Record<string, string>) => ({
  enable: true,
  label,
  navigation,
  title: label,
  faq: Object.entries(questions).map(([question, answer]) => ({ enable: true, question, answer })),
});

/**
 * Takes only the two phrases it needs from a house. The keys and the navigation names are spelled
 * differently (`digitalKey` against `digitalkey_faq`), so one cannot be derived from the other.
 */
const faqs = ({ lobby, cars }: (typeof houses)[SiteCode]) => ({
  checkin: category('checkin_faq', 'Digital Check In', {
    'When can I check in?':
      'From the morning of your arrival on. Your room is ready at 3 p.m.; we tell you when it is earlier.',
    'What do I need?':
      'A credit card and your ID. The app takes a picture of it, so you do not have to queue.',
    'Can somebody else check in for me?':
      'Only guests named in the reservation can. Share the reservation with them in the app first.',
    'Where do I leave my bags?': `With the bell desk in ${lobby}, before and after your stay.`,
  }),
  digitalKey: category('digitalkey_faq', 'Digital Key', {
    'How do I open my door?':
      'Turn on Bluetooth, open the app and tap the key. Hold your phone to the lock until the light turns green.',
    'Does it work in the elevator?': 'Yes. Hold your phone to the reader, then press your floor.',
    'My phone is out of power. And now?': `The front desk in ${lobby} gives you a key card, day and night.`,
    'Can two phones have a key?': 'Yes. Everybody who shares the reservation gets a key of their own.',
  }),
  checkout: category('checkout_faq', 'Digital Check Out', {
    'When do I have to leave?': 'By 11 a.m. Members of the rewards programme may stay longer.',
    'Where is my bill?':
      'In the app from the evening before on. We send it to your email when you check out.',
    'How do I get to the airport?': `Cars and shuttles leave from ${cars}. The app shows you when.`,
  }),
});

/**
 * Each key becomes a heading and its value the paragraph below it. Only the first section uses the
 * name.
 */
const sections = (name: string): Record<string, string> => ({
  'Your Agreement': `These terms are between you and ${name}. By using the app you accept them.`,
  'Your Account':
    'You keep your password to yourself and your details up to date. Tell us at once when you think that somebody else has used your account.',
  'Your Reservation':
    'What you book in the app is as binding as what you book at the desk. The price, the deposit and the date until which you can cancel stand on the last page before you book.',
  'Your Digital Key':
    'The key opens your room from check-in to checkout, and nothing else. Hand your phone to nobody whom you would not hand your key card.',
  'Casino and Rewards':
    'Games and the rewards programme are for guests of 21 years or older. The rules of each game and offer come first.',
  'Your Data':
    'We use what you tell us to look after you. Our privacy policy says what we keep, for how long, and how you have it deleted.',
  'If Something Goes Wrong':
    'The app may be down now and then; the front desk never is. We answer for what we break, not for what the weather or the network does.',
  'Changes to These Terms':
    'When these terms change, the app shows you the new ones and asks whether you agree.',
});

/**
 * Joins the sections into one string of HTML with nothing between them. Titles and texts go
 * between the tags as they are, so a `<` or `&` in them counts as markup. The closing line on when
 * the terms take effect is fixed text and has to be changed by hand together with the sections.
 */
function terms(name: string) {
  const texts = Object.entries(sections(name)).map(([title, text]) => `<h2>${title}</h2><p>${text}</p>`);
  return `${texts.join('')}<p>In effect since January 1, 2026</p>`;
}

/**
 * The two documents differ in shape: the categories lie directly under `data`, while the terms are
 * one string at `data.response.value`.
 */
export const informationDocuments = (siteCode: SiteCode): Entry[] => [
  entry('SmJsonType', 'FAQs', { data: faqs(houses[siteCode]) }),
  entry('SmJsonType', 'Terms and Conditions', {
    data: { response: { value: terms(houses[siteCode].name) } },
  }),
];
