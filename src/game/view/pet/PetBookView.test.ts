/*
 * Opens the pet book against a test server and checks that it has scrolled to a pet that waits
 * there.
 */
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { PetRefMgr } from '@/data/ref/PetRefMgr';
import { Res } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { PetBookView } from './PetBookView';
import { PetProxy } from './PetProxy';

const DRAGON = 2400017;
const city = useTestServer();
vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
const re = AppFacade.it.registerProxy(PetProxy);

beforeAll(loadTablesFromDisk);

test('the book opens where a pet waits, however far down', async () => {
  await city.newPlayer();
  await city.gm('level', 60);
  await city.gm('item', DRAGON, 1);
  // The book looks for waiting pets as it opens, so the proxy must know the dragon before the
  // push.
  await vi.waitFor(() => expect(re.isKnown(DRAGON)).toBe(true));
  await ViewMgr.it.push(PetBookView);
  const { listPets } = ViewMgr.it.getMediator<PetBookView>(PetBookView.NAME)!.ui;
  // The cell is asked for by the dragon's index in the same list of refs that the book shows.
  expect(listPets.getCell(PetRefMgr.it.getRefs().findIndex(({ refId }) => refId === DRAGON))).not.toBeNull();
});
