/*
 * Checks that after a change of guest only the new guest's messages are reported, with HTTP mocked
 * so that the test decides when and in which order answers arrive.
 */
import { sendHttp } from '../../../platform/http';
import { changeUser, onContentCards } from './engagement';

jest.mock('../../../platform/http');

it("tells the new guest's messages, also when those of the last one come later", async () => {
  const answers: ((id: string) => void)[] = [];
  jest.mocked(sendHttp).mockImplementation(({ method }) =>
    method === 'POST'
      ? Promise.resolve({ status: 201, body: '' })
      : new Promise((resolve) => {
          // Keeps the request pending until the test calls this entry, which allows answering the
          // second request before the first.
          answers.push((id) => resolve({ status: 200, body: JSON.stringify([{ id, viewed: false }]) }));
        }),
  );
  const told: string[] = [];
  const end = onContentCards((cards) => told.push(...cards.map(({ id }) => id)));
  await changeUser('7');
  await new Promise(setImmediate);
  const [ofLastGuest, ofNewGuest] = answers;
  ofNewGuest('new');
  // The earlier request is answered last; its message must not reach `told`.
  ofLastGuest('old');
  await new Promise(setImmediate);
  expect(told).toEqual(['new']);
  end();
});
