/*
 * Tests the engagement operations with HTTP and the credential store mocked. With no native kit,
 * requests go to `sendHttp`, whose answers each test controls; a test that needs a native
 * operation puts it on the shared `kit`.
 */
import { sendHttp } from '../http';
import { onNativeEvent } from '../nativeEvents';
import { createEngagement } from './index';
import { kit } from './kit';

jest.mock('../http', () => ({ ...jest.requireActual('../http'), sendHttp: jest.fn() }));
jest.mock('../credentials');

const start = () => createEngagement('https://intake.example');
/**
 * `setImmediate` fires after the pending promise callbacks, so chains that can finish have done
 * so.
 */
const settled = () => new Promise(setImmediate);

beforeEach(() => jest.mocked(sendHttp).mockReset().mockResolvedValue({ status: 200, body: '[]' }));
// `kit` is one object for all tests, so a leftover `changeUser` would replace the HTTP one in the
// next.
afterEach(() => delete kit.changeUser);

it("counts the new guest's messages, also when those of the last one come later", async () => {
  const answers: ((unread: number) => void)[] = [];
  jest.mocked(sendHttp).mockImplementation(({ method }) =>
    method === 'POST'
      ? Promise.resolve({ status: 201, body: '' })
      : new Promise((resolve) => {
          // One viewed card is always added: `ofNewGuest(1)` sends two cards, yet the count must
          // be 1.
          answers.push((unread) =>
            resolve({
              status: 200,
              body: JSON.stringify([{ viewed: true }, ...Array(unread).fill({ viewed: false })]),
            }),
          );
        }),
  );
  const told: number[] = [];
  const end = onNativeEvent('inboxBadgeCount', (count) => told.push(count));
  const engagement = start();
  engagement.InboxModule.getContentCardCount();
  await engagement.changeUser('7');
  await settled();
  const [ofLastGuest, ofNewGuest] = answers;
  // Answered in reverse order: the older request's 5 arrives last and must be dropped.
  ofNewGuest(1);
  ofLastGuest(5);
  await settled();
  expect(told).toEqual([1]);
  end();
});

it("tells the phone's own side of the guest, and at the next start once more if that failed", async () => {
  const changeUser = jest.fn().mockRejectedValueOnce(new Error('offline'));
  kit.changeUser = changeUser;
  await expect(start().changeUser('7')).rejects.toThrow('offline');
  // The first resume finds the stored "7", succeeds and removes it; the second finds nothing,
  // hence two calls in all.
  await start().resumeChangeOfUser();
  await start().resumeChangeOfUser();
  expect(changeUser.mock.calls).toEqual([['7'], ['7']]);
});

it('sends nothing without an intake, and has no inbox without a kit', async () => {
  const engagement = createEngagement('');
  await engagement.logCustomEvent('sma_home', {});
  expect(sendHttp).not.toHaveBeenCalled();
  expect(engagement.InboxModule.isAvailable).toBe(false);
});
