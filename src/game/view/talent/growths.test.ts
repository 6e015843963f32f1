/*
 * Takes random steps against a test server and checks after each that the client works out the
 * same power for every talent as the server does from its saved player. The player first gets a
 * level and goods, then `enter` loads the client's state, and the steps run strictly one after
 * another. A last `enter` loads everything anew, so the answers to single steps and a full load
 * must lead to the same figures.
 */
import type { CmdCode } from '@gen/net';
import { talentTeam } from '@server/talents';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { PetProxy } from '@/game/view/pet/PetProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { VehicleProxy } from '@/game/view/vehicle/VehicleProxy';
import { ZodiacProxy } from '@/game/view/zodiac/ZodiacProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { pick } from '@/qj/util/chance';

// Vitest moves this above the imports, so modules that import `openView` get the stubs from the
// start and no view is opened here.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { newPlayer } = useTestServer();
AppFacade.it.registerProxy(ItemProxy);
AppFacade.it.registerProxy(TalentProxy);
AppFacade.it.registerProxy(VehicleProxy);
AppFacade.it.registerProxy(PetProxy);
AppFacade.it.registerProxy(ZodiacProxy);

beforeAll(loadTablesFromDisk);

/**
 * Stock for the steps to spend, handed out item by item through `gm` before the client first
 * loads.
 */
const GOODS = {
  ...{ 400001: 4, 400005: 3, 400014: 2, 410013: 3, 410043: 3, 2400001: 3, 2400003: 2, 2400013: 3 },
  ...{ 300008: 1, 300050: 1, [Item.ALUMINIUM]: 9000, [Item.RefitItem]: 9000, [Item.EPIGRAPH]: 900 },
  ...{ [Item.PetExp]: 9000, [Item.PetInjectCost]: 900, [Item.FLARESTAR]: 900 },
};
const STEPS = 400;

test('whatever becomes of vehicles, pets and stars, both sides know how strong everybody is', async () => {
  const player = await newPlayer();
  const { gm } = player;
  // Begins as if the player had just come in: renewed proxies, then the talents, then the first
  // requests of the other three, each answer going straight to the `fn` that belongs to its
  // request.
  const enter = async () => {
    AppFacade.it.renewProxies();
    await TalentProxy.re.sendTalentList();
    for (const one of [VehicleProxy.re, PetProxy.re, ZodiacProxy.re]) {
      // Wrapping and flattening lets `getInitReqFns` give either one request or a list of them.
      for (const { cmdCode, fn } of [one.getInitReqFns()].flat())
        fn((await player.client.send(cmdCode as typeof CmdCode.PetList)) as never);
    }
  };
  await gm('level', 125);
  for (const [id, count] of Object.entries(GOODS)) await gm('item', id, count);
  await enter();

  // Both ends are included: `any(1, 4)` adds 0 to 3 to 1.
  const any = (from: number, to: number) => from + Math.floor(Math.random() * (to - from + 1));
  // This and the next three are functions, so that a step picks from what the player has at that
  // moment; earlier steps may have sold or composed vehicles.
  const talent = () => pick(TalentProxy.re.getTalentRefIds())!;
  const vehicle = () => pick(VehicleProxy.re.all)!;
  const pet = () => pick(PetProxy.re.all)!;
  const gear = () => pick(VehicleProxy.re.stable.all)!.vehicleEquipmentUniqueId;
  const steps: (() => Promise<unknown>)[] = [
    () => VehicleProxy.re.sendPutOn(vehicle().uniqueId, talent()),
    () => VehicleProxy.re.sendTakeOff(vehicle().uniqueId),
    () => VehicleProxy.re.sendLevelUp(vehicle().uniqueId, vehicle().level + any(1, 9)),
    () => VehicleProxy.re.sendReset(vehicle().uniqueId),
    () => VehicleProxy.re.sendTurning(vehicle().uniqueId, any(1, 4)),
    () => VehicleProxy.re.sendRefine(vehicle().uniqueId, any(1, 9)),
    () => VehicleProxy.re.sendRefineConfirm(vehicle().uniqueId, true),
    () => VehicleProxy.re.sendEngrave(vehicle().uniqueId, any(1, 4)),
    () => VehicleProxy.re.sendCompose(pick([400001, 400005, 400010])!),
    () => VehicleProxy.re.sendSale([vehicle().uniqueId]),
    () => VehicleProxy.re.stable.sendWear([gear()], pick([0, vehicle().uniqueId])),
    () => VehicleProxy.re.stable.sendLevelUp(gear()),
    () => VehicleProxy.re.stable.sendReset(gear()),
    () => PetProxy.re.sendWear(pet().uniqueId, pick([0, talent(), talent()])!),
    () => PetProxy.re.sendLevelUp(pet().uniqueId, pet().level + any(1, 9)),
    () => PetProxy.re.sendInject(pet().uniqueId, any(1, 9)),
    () => PetProxy.re.sendInjectUp(pet().uniqueId),
    () => PetProxy.re.sendBreak(pet().uniqueId),
    () => PetProxy.re.sendReset(pet().uniqueId),
    () => PetProxy.re.sendBookOpen(pet().itemRefId),
    () => ZodiacProxy.re.sendZodiacPointLevelUp(any(1, 2), any(1, 8)),
  ];
  // `done` is printed with a mismatch. It holds the source text of the last step, so a random run
  // that fails still tells after which step the two sides parted.
  const agree = (done: string) => {
    const team = talentTeam(player.saved);
    const ids = TalentProxy.re.getTalentRefIds();
    expect(
      ids.map(id => FightUtil.getTalentPower(id)),
      done,
    ).toEqual(ids.map(team.powerOf));
  };
  for (let i = 0; i < STEPS; i++) {
    const step = pick(steps)!;
    // Much of it is refused, and changes nothing.
    await step().catch(() => {});
    // Checked after refused steps too: a refusal must leave both sides as they were.
    agree(`${step}`);
  }
  await enter();
  agree('after a reload');
}, 30_000);
