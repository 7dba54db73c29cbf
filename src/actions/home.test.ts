/*
 * Checks that fetchHomeService uses a page requested by readHomePageAhead for one read only, and
 * not at another property or after a failure. The page is searched as JSON text.
 */
import { getStore } from '../app/store/StoreHolder';
import { received, startSignedIn, turn, turnBack } from '../testing/actions';
import { fetchHomeService, readHomePageAhead } from './home';

const reads = async () => (await received('/content-system')).length;
const read = () => getStore().dispatch(fetchHomeService());
const page = () => JSON.stringify(getStore().getState().home.homeAction);

describe('a home page that was read ahead', () => {
  beforeEach(() => void startSignedIn());

  it('serves one read', async () => {
    readHomePageAhead();
    await read();
    expect(page()).toContain('Amber & Rye');
    expect(await reads()).toBe(1);
    // The first read has emptied readAhead, so this one sends its own request.
    await read();
    expect(await reads()).toBe(2);
  });

  it('is not shown at the other property', async () => {
    readHomePageAhead();
    getStore().dispatch({ type: 'SELECTED_SETTINGS_STATUS', payload: { siteCode: 'MCR' } });
    await read();
    expect(page()).toContain('Harbor & Hearth');
  });

  it('is asked for anew when it has failed', async () => {
    await turn('/content-system', { status: 500 });
    readHomePageAhead();
    // Both requests belong to the failed prefetch, as no read has been dispatched yet.
    expect(await reads()).toBe(2);
    await turnBack();
    await read();
    expect(page()).toContain('Amber & Rye');
  });
});
