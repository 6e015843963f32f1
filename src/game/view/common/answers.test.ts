/*
 * Checks what two friend screens do between being opened and getting the server's answers.
 * `openSlowly` catches the bytes that reach the player's connection, opens the screen without them
 * and returns `come`, which delivers them in order and waits for the screen to take them in. Both
 * tests share one test server and one stage, which are readied before the first and cleared after
 * the last.
 */
import { CmdCode } from '@gen/net';
import { useTestServer } from '@server/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { FriendAddView } from '@/game/view/friend/FriendAddView';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { FriendView } from '@/game/view/friend/FriendView';
import { FriendAnswer } from '@/game/view/friend/friendRules';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { answersFor, Res, Stage, type UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { type ViewClass, ViewMgr } from '@/qj/window/ViewMgr';
import { UIHelper } from './UIHelper';

const city = useTestServer({ level: 6 });
vi.spyOn(UIHelper, 'showTips').mockReturnValue();
vi.spyOn(Res, 'loadAtlases').mockResolvedValue();

/** A few pictures long. */
const rest = () => new Promise(done => setTimeout(done, 100));

/** Opens a screen while all that the server says is on its way, until `come` is called. */
async function openSlowly<Type extends ViewClass>(type: Type) {
  const line = NetClient.it as unknown as { receive(bytes: Uint8Array): void };
  const held: Uint8Array[] = [];
  // Bound before the spy takes its place, so that `come` can still hand bytes to the real method.
  const receive = line.receive.bind(line);
  const slow = vi.spyOn(line, 'receive').mockImplementation(bytes => void held.push(bytes));
  await ViewMgr.it.push(type as ViewClass);
  Stage.it.touch.look();
  const { ui } = ViewMgr.it.getMediator<InstanceType<Type>>(type.NAME)!;
  const come = async () => {
    // Restored first: whatever arrives from now on goes straight to the real method, and the held
    // bytes follow in the order they came.
    slow.mockRestore();
    for (const bytes of held) receive(bytes);
    await answersFor(ui);
    await rest();
    Stage.it.touch.look();
  };
  return { ui: ui as InstanceType<Type>['ui'], come };
}

function tap(node: UIComponent) {
  const { x, y } = node.toGlobal({ x: node.width / 2, y: node.height / 2 });
  Stage.it.touch.down(1, x, y);
  Stage.it.touch.up(1, x, y);
}

beforeAll(() => {
  const models: ProxyClass[] = [ItemProxy, FriendProxy];
  for (const model of models) AppFacade.it.registerProxy(model);
  // Somebody sees it.
  Stage.it.isRenderGroup = true;
});
afterAll(() => {
  ViewMgr.it.popAll();
  // What stands on the stage would stay in a group that is gone.
  Stage.it.renderGroup.removeChildren(Stage.it.children);
  Stage.it.isRenderGroup = false;
});

test('whoever applies to all whom the city recommends does so once they are known', async () => {
  // A connection of his own keeps him off `NetClient.it`, the one that `openSlowly` holds back.
  const other = await city.newPlayer({}, new NetClient());
  const me = await city.newPlayer();
  const { ui, come } = await openSlowly(FriendAddView);
  // Tapped while the recommendations are still held, so the application can only go out after
  // `come`.
  tap(ui.addBox.btnAutoAdd);
  await come();
  await vi.waitFor(() => expect(other.saved.friendApplicants).toContain(me.id));
});

test('nobody reads that he has no friends before they are counted', async () => {
  const friend = await city.newPlayer({}, new NetClient());
  const me = await city.newPlayer();
  const seen = async () => {
    const { ui, come } = await openSlowly(FriendView);
    await rest();
    const { alpha } = ui.boxEmpty;
    await come();
    // Gives false when the notice is hidden and its alpha otherwise, so 1 means that it can be
    // read.
    return [alpha, ui.boxEmpty.visible && ui.boxEmpty.alpha];
  };
  expect(await seen()).toEqual([0, 1]);
  await friend.client.send(CmdCode.FriendApply, { playerId: me.id });
  await FriendProxy.re.sendFriendApplyOpera(FriendAnswer.accept, friend.id);
  AppFacade.it.registerProxy(FriendProxy);
  expect(await seen()).toEqual([0, false]);
});
