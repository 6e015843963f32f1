import { CmdCode } from '@gen/net';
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

vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { newPlayer } = useTestServer();
AppFacade.it.registerProxy(ItemProxy);
const talents = AppFacade.it.registerProxy(TalentProxy);
const vehicles = AppFacade.it.registerProxy(VehicleProxy);
const pets = AppFacade.it.registerProxy(PetProxy);
const zodiac = AppFacade.it.registerProxy(ZodiacProxy);

beforeAll(loadTablesFromDisk);

const GOODS = {
  ...{ 400001: 4, 400005: 3, 400014: 2, 410013: 3, 410043: 3, 2400001: 3, 2400003: 2, 2400013: 3 },
  ...{ 300008: 1, 300050: 1, [Item.ALUMINIUM]: 9000, [Item.RefitItem]: 9000, [Item.EPIGRAPH]: 900 },
  ...{ [Item.PetExp]: 9000, [Item.PetInjectCost]: 900, [Item.FLARESTAR]: 900 },
};
const STEPS = 400;

test('whatever becomes of vehicles, pets and stars, both sides know how strong everybody is', async () => {
  const player = await newPlayer();
  const gm = (command: string, ...arg: (string | number)[]) =>
    player.client.send(CmdCode.GMCommand, { command, arg: arg.map(String) });
  const enter = async () => {
    await talents.sendTalentList();
    for (const one of [vehicles, pets, zodiac]) {
      one.clear();
      for (const { cmdCode, fn } of [one.getInitReqFns()].flat())
        fn((await player.client.send(cmdCode as typeof CmdCode.PetList)) as never);
    }
  };
  await gm('level', 125);
  for (const [id, count] of Object.entries(GOODS)) await gm('item', id, count);
  await enter();

  const any = (from: number, to: number) => from + Math.floor(Math.random() * (to - from + 1));
  const talent = () => pick(talents.getTalentRefIds())!;
  const vehicle = () => pick(vehicles.all)!;
  const pet = () => pick(pets.all)!;
  const gear = () => pick(vehicles.stable.all)!.vehicleEquipmentUniqueId;
  const steps: (() => Promise<unknown>)[] = [
    () => vehicles.sendPutOn(vehicle().uniqueId, talent()),
    () => vehicles.sendTakeOff(vehicle().uniqueId),
    () => vehicles.sendLevelUp(vehicle().uniqueId, vehicle().level + any(1, 9)),
    () => vehicles.sendReset(vehicle().uniqueId),
    () => vehicles.sendTurning(vehicle().uniqueId, any(1, 4)),
    () => vehicles.sendRefine(vehicle().uniqueId, any(1, 9)),
    () => vehicles.sendRefineConfirm(vehicle().uniqueId, true),
    () => vehicles.sendEngrave(vehicle().uniqueId, any(1, 4)),
    () => vehicles.sendCompose(pick([400001, 400005, 400010])!),
    () => vehicles.sendSale([vehicle().uniqueId]),
    () => vehicles.stable.sendWear([gear()], pick([0, vehicle().uniqueId])),
    () => vehicles.stable.sendLevelUp(gear()),
    () => vehicles.stable.sendReset(gear()),
    () => pets.sendWear(pet().uniqueId, pick([0, talent(), talent()])!),
    () => pets.sendLevelUp(pet().uniqueId, pet().level + any(1, 9)),
    () => pets.sendInject(pet().uniqueId, any(1, 9)),
    () => pets.sendInjectUp(pet().uniqueId),
    () => pets.sendBreak(pet().uniqueId),
    () => pets.sendReset(pet().uniqueId),
    () => pets.sendBookOpen(pet().itemRefId),
    () => zodiac.sendZodiacPointLevelUp(any(1, 2), any(1, 8)),
  ];
  const agree = (done: string) => {
    const team = talentTeam(player.saved);
    const ids = talents.getTalentRefIds();
    expect(
      ids.map(id => FightUtil.getTalentPower(id)),
      done,
    ).toEqual(ids.map(team.powerOf));
  };
  for (let i = 0; i < STEPS; i++) {
    const step = pick(steps)!;
    // Much of it is refused, and changes nothing.
    await step().catch(() => {});
    agree(`${step}`);
  }
  await enter();
  agree('after a reload');
}, 30_000);
