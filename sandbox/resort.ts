/** A guest with an account; the sign-in page knows them by their e-mail address. */
export type Guest = {
  playerId: string;
  email: string;
  firstName: string;
  lastName: string;
};

const firstState = () => ({
  guests: [
    { playerId: '70000001', email: 'jane.doe@example.com', firstName: 'Jane', lastName: 'Doe' },
    { playerId: '70000002', email: 'john.smith@example.com', firstName: 'John', lastName: 'Smith' },
  ] as Guest[],
});

/** The one resort that all services of the sandbox share: what one of them changes, the others show. */
export const resort = {
  ...firstState(),
  reset() {
    Object.assign(this, firstState());
  },
};
