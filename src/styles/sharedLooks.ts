/** Lifts a white card off the page. */
export const cardShadow = { boxShadow: '0 4px 16px rgba(66, 40, 11, 0.16)' } as const;
