/*
 * Draws one workshop in its present state and keeps it moving. show sets everything that depends
 * on the workshop and then calls live, which places people, gears and goods by the running time.
 * The state is asked of the proxy at each read, so the frames can notice the end of a trip before
 * show is called again. Where stillness is wanted, neither the frame loop nor the smoke starts,
 * and show alone arranges the room.
 */
import { net } from '@gen/net';
import { WorkshopRoomUI } from '@gen/ui/superFactory/item/WorkshopRoomUI';
import { Language } from '@/data/Language';
import { SuperFactoryRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { fighterPicture, type Pose } from '@/game/view/fight/fightPictures';
import { Image, wantsStillness } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { SuperFactoryProxy } from '../SuperFactoryProxy';

const { canReceived, free, producing } = net.SuperFactoryState;
/**
 * The values are parts of picture file names, so pictures and pictureOf have to go through this
 * one table.
 */
const PICTURES = { [producing]: 'producing', [canReceived]: 'done', [free]: 'free' } as const;

/** The canvas of small people, and how large they are here. */
const PERSON = { width: 560, height: 730, soles: 690, scale: 0.21 };
/**
 * Where each person's soles stand across the room, by his position in the crew.
 */
const PLACES = [146, 234, 314, 396, 478];
const TURN_MS = 4000;
const PUFF_EVERY_MS = 1600;
const PUFF_MS = 1300;
/** Goods on the belt: how many, how far apart, and how many pixels a second they move. */
const GOODS = 4;
const APART = 90;
const SPEED = 60;
const HOP_MS = 700;
const HOP = 8;

/** One floor of the factory: people at work, goods in a heap, or a cat. */
export class WorkshopRoom extends WorkshopRoomUI {
  info?: net.CmdSuperFactoryInfo;
  /** The time of a trip is over. */
  onHome: () => void = () => {};

  private time = 0;
  private readonly goods = Array.from({ length: GOODS }, () => this.boxGoods.addChild(new Image()));

  constructor() {
    super();
    // Gears turn about their origin, so it is put at the middle; otherwise they would swing round
    // a corner.
    for (const gear of [this.imgGear, this.imgSmallGear]) gear.origin.set(gear.width / 2, gear.height / 2);
    if (wantsStillness()) return;
    this.timer.frameLoop(elapsed => this.live(elapsed));
    this.timer.loop(PUFF_EVERY_MS, () => this.state === producing && this.smoke());
  }

  static pictures(refId: number) {
    return Object.values(PICTURES).map(state => `ui/superFactory/room-${refId}-${state}.png`);
  }

  static pictureOf(refId: number, info?: net.CmdSuperFactoryInfo) {
    const state = info ? SuperFactoryProxy.re.getState(info) : free;
    return `ui/superFactory/room-${refId}-${PICTURES[state]}.png`;
  }

  get state() {
    return this.info && SuperFactoryProxy.re.getState(this.info);
  }

  show(refId: number, info?: net.CmdSuperFactoryInfo) {
    const { re } = SuperFactoryProxy;
    this.info = info;
    // A room without info is drawn as free, but the cat, the gears and the button also need info,
    // which tells a locked room from an idle one.
    const state = this.state ?? free;
    this.imgRoom.skin = WorkshopRoom.pictureOf(refId, info);
    this.boxGoods.visible = state === producing;
    this.imgCat.visible = !!info && state === free;
    this.imgGear.visible = this.imgSmallGear.visible = !!info;
    this.lbName.text = [Language.p733, Language.p734, Language.p735][refId - 1]!;
    this.boxLock.visible = !info;
    this.lbLock.text = `${Language.p747}${SuperFactoryRefMgr.it.getWorkshop(refId)!.level}级开启`;
    this.boxRobbed.visible = !!info?.plunderedCount;
    this.lbRobbed.text = `被掠夺 ${info?.plunderedCount}次`;
    this.boxTime.visible = state === producing;
    // onHome is looked up when the time is over, so a handler that is set after show still gets
    // the call.
    if (info && state === producing) this.lbTime.setData(re.getEndTime(info), '{0}', () => this.onHome());
    this.btnDo.visible = !!info;
    this.btnDo.y = state === producing ? 52 : 12;
    this.btnDo.skin = state === canReceived ? 'btn-green' : 'btn-blue';
    this.btnDo.label = state === producing ? '立即完成' : state === canReceived ? '领取' : '去采购';
    RPMgr.setIcon(state === canReceived, this.btnDo);
    for (const [i, one] of this.goods.entries()) one.skin = `superFactory/goods-${refId}-${i}`;
    // A free workshop can still name its last crew, so the state decides whether people are shown,
    // not the list.
    this.putPeople(state === free || !info ? [] : info.talentRefId, state === producing ? 'ready' : 'cheer');
    // No time passes here, but goods and people get their positions at once instead of waiting for
    // a frame.
    this.live(0);
  }

  /** At work they stand in a row; when they are home, two hold the goods up. */
  private putPeople(talentRefIds: readonly number[], pose: Pose) {
    // The list is copied because destroying a child takes it out of the list that is being walked.
    for (const child of [...this.boxPeople.children]) child.destroy();
    const { width, height, soles, scale } = PERSON;
    for (const [i, id] of talentRefIds.entries()) {
      // Of five people only the first and the last stay, at 146 and 478, with the goods between
      // them.
      if (pose === 'cheer' && i > 0 && i < PLACES.length - 1) continue;
      const person = Object.assign(new Image(), { width, height, skin: fighterPicture(id, pose), x: PLACES[i] });
      // The pivot lies between the soles, so x and y say where the feet are, whatever the scale.
      person.pivot.set(width / 2, soles);
      person.scale.set(scale);
      this.boxPeople.addChild(person);
    }
  }

  private live(elapsed: number) {
    const { state, boxPeople, imgGear, imgSmallGear, goods } = this;
    if (!this.info || state === free) return;
    this.time += elapsed;
    // The position in the row shifts the phase, so people hop one after another, up to 8 pixels
    // high and only when the goods can be received.
    for (const [i, person] of boxPeople.children.entries()) {
      const beat = Math.abs(Math.sin((this.time / HOP_MS) * Math.PI + i));
      person.y = state === canReceived ? -HOP * beat : 0;
    }
    if (state !== producing) return;
    imgGear.rotation = (this.time / TURN_MS) * 2 * Math.PI;
    // The small gear turns the other way, three turns for two of the large one.
    imgSmallGear.rotation = -imgGear.rotation * 1.5;
    // The belt is 4 × 90 = 360 pixels long and starts again every 6 seconds. After 1.5 seconds the
    // last item is at 90 + 270 = 360, which wraps to 0; half its width is taken off to centre it
    // there.
    for (const [i, one] of goods.entries())
      one.x = (((this.time / 1000) * SPEED + i * APART) % (GOODS * APART)) - one.width / 2;
  }

  private smoke() {
    const puff = Object.assign(new Image(), { skin: 'superFactory/puff', x: 38, y: 20, mouseEnabled: false });
    // Put in at the index of boxPeople, the puff is drawn behind the people.
    this.addChildAt(puff, this.getChildIndex(this.boxPeople));
    let left = PUFF_MS;
    // The puff runs on its own timer and destroys itself after 1300 ms, some 26 pixels higher,
    // before the next is due at 1600 ms.
    puff.timer.frameLoop(elapsed => {
      left -= elapsed;
      puff.y -= elapsed * 0.02;
      puff.alpha = Math.max(left / PUFF_MS, 0);
      if (left <= 0) puff.destroy();
    });
  }
}
