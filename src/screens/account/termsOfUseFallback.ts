/**
 * Builds a complete HTML page of terms from plain data and exports it as a key with its text. Each
 * section is a title, a paragraph and, where needed, a list of points; these are turned into
 * markup once, while the module loads, and set into the page between the introduction and the
 * effective date. The introduction's own list goes through the same helper as the sections'
 * points. The result is a fixed string, so showing it needs neither a request nor any state.
 */
type Section = [title: string, text: string, points?: string[]];

/**
 * The order here is the order on the page. Sections carry no numbers, so one can be added or moved
 * without touching the others. The strings go into the markup as they stand and are read as HTML:
 * an ampersand or an angle bracket meant as text has to be written as an entity. Points follow the
 * paragraph, which is why such a paragraph ends in a colon; no text can come after them. The 21
 * years named for gaming equal the number in `latestBirthDate`, but no code links the two.
 */
const SECTIONS: Section[] = [
  [
    'Acceptance of These Terms',
    'By opening the app you agree to these terms. If you do not agree, please do not use it; our front desk and our call centre offer the same services.',
  ],
  [
    'Changes to These Terms',
    'We may change these terms. When we do, the app shows you the new ones and asks for your consent before you go on.',
  ],
  [
    'Who May Use the App',
    'You may use the app when you are at least 18 years old. You must be at least 21 years old to take part in gaming and in the rewards programme.',
  ],
  [
    'Your Licence',
    'We give you a personal licence to use the app on your own devices. It cannot be passed on, and it ends when you remove the app or break these terms.',
  ],
  [
    'What You May Not Do',
    'The app serves your stay. You agree not to:',
    [
      'copy, change or sell the app or any part of it;',
      'enter the account, the reservation or the room of another guest;',
      'collect data from the app by automatic means;',
      'disturb the app, its services or other guests.',
    ],
  ],
  [
    'Your Account',
    'Keep your password to yourself and the data of your account correct. You answer for what is done through your account until you tell us that somebody else has used it.',
  ],
  [
    'Rewards Programme',
    'Points, tiers, credits and offers follow the rules of the rewards programme. The balances in the app are for your information; the records of the programme decide.',
  ],
  [
    'Reservations',
    'A reservation made in the app is subject to the rates, deposits and cancellation terms that were shown with it. Your confirmation number proves it.',
  ],
  [
    'Online Check-In',
    'Online check-in is offered for eligible reservations. We may still ask you to come to the front desk, for example to complete your identification.',
  ],
  [
    'Identity Verification',
    'Some services need proof of who you are. The check is made by a provider under its own terms, and we receive its result.',
  ],
  [
    'Digital Key',
    'A digital key opens your room for the time of your stay. Please take care of it as you would of a key card:',
    [
      'lock your phone, and tell the front desk at once when it is lost;',
      'share the key only with the guests of your reservation;',
      'keep Bluetooth switched on and the battery charged.',
    ],
  ],
  [
    'Payments',
    'Card payments are handled by certified payment providers. You allow us to charge the amounts that the app shows you before you confirm, and the incidentals of your stay.',
  ],
  [
    'Check-Out and Bill',
    'The bill in the app can change until your stay has been closed. Charges that reach us later are added to the card on file, and you receive a corrected bill.',
  ],
  [
    'Offers and Promotions',
    'Each offer has conditions of its own: who may use it, for how long and how often. We may end an offer early when the law or its misuse asks for it.',
  ],
  [
    'Responsible Gaming',
    'Gaming should be entertainment. Guests who have excluded themselves from gaming may not take part in promotions. Our staff will gladly tell you where to find help.',
  ],
  [
    'Your Location',
    'With your permission the app uses your location to find the nearest property and to show you the way. You can withdraw the permission in the settings of your phone.',
  ],
  [
    'Messages',
    'The app can send you messages about your stay and, with your consent, about offers. You can switch them off in the settings of your phone or in your account.',
  ],
  [
    'Privacy',
    'Our privacy policy tells which data we collect, what for and how long we keep them. You find it in the menu of the app.',
  ],
  [
    'Content and Trademarks',
    'Texts, pictures, logos and the design of the app belong to us or to our partners. You may view them for your own use.',
  ],
  [
    'What You Send Us',
    'We may use ideas and comments that you send us, without payment and without naming you. Please send us nothing that is confidential.',
  ],
  [
    'Pages of Others',
    'The app opens pages of partners, for instance for tickets. Their owners answer for them, and their terms apply there.',
  ],
  [
    'Availability',
    'We work to keep the app available and correct, but cannot promise that it always is. Opening hours, prices and menus can change without notice.',
  ],
  [
    'Warranty',
    'The app is offered as it is. As far as the law allows, we give no warranty for it. Your rights as a guest and as a consumer remain.',
  ],
  [
    'Liability',
    'As far as the law allows, we are not liable for indirect damage that comes from the use of the app. This does not limit our liability for intent, gross negligence or injury.',
  ],
  [
    'End of Use',
    'You can stop using the app and have your account deleted at any time. We may close an account that is used against these terms.',
  ],
  [
    'Law and Disputes',
    'The law of the state in which the property lies applies. Before a dispute goes further, please take these steps:',
    [
      'Tell the front desk or the call centre what has happened.',
      'Write to our guest relations office, which answers within 30 days.',
      'If no solution is found, the courts at the place of the property decide.',
    ],
  ],
  [
    'Contact',
    'Questions about these terms are answered at the front desk, by our call centre and by our guest relations office.',
  ],
];

/**
 * Joins with an empty string because an array placed directly in a template would be written with
 * commas between its items. Two points give one list with two entries; an empty array would still
 * give a list, only without entries, so the caller checks the length first. It has to be defined
 * above `sections` and the exported page, since both call it while the module is loading.
 */
const listOf = (points: string[]) => `<ul>${points.map((point) => `<li>${point}</li>`).join('')}</ul>`;

/**
 * A section without points gets an empty array by default, and its length of 0 selects the empty
 * string, so no empty list is written: "Your Licence" becomes two paragraphs, "Digital Key" two
 * paragraphs and a list of three. The list comes after the closed paragraph because HTML allows no
 * list inside one. Titles are bold, underlined paragraphs, which leaves the page with a single
 * heading. The page joins the sections with line breaks, which only separate them in the source
 * and add no visible gap.
 */
const sections = SECTIONS.map(
  ([title, text, points = []]) =>
    `<p><b><u>${title}</u></b></p><p>${text}</p>${points.length ? listOf(points) : ''}`,
);

/** The terms of use that are shown while the operator's own text cannot be read. */
export const TermsOfUseFallback = {
  key: 'terms_of_use',
  value: `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
</head>
<body>
<h1>Solmere Resorts<br>Online Terms of Use</h1>
<p>Welcome. This app accompanies you before and during your stay at our resorts. These terms are an agreement between you and the resort of your stay. They cover:</p>
${listOf(['the app on your phone and in your browser;', 'the services that you reach through it;', 'your account and your digital key.'])}
${sections.join('\n')}
<p>Effective January 1, 2026</p>
</body>
</html>`,
};
