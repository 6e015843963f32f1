/*
 * Draws one seat of the hall: a dressed winner or an empty chair, with a plate that lives in a
 * layer handed in from outside. stand() has to come first, as it fixes size, side and plate;
 * setData() may then follow as often as the data change. The side remembered from stand() decides
 * whether the winner's name gets a line of its own.
 */
import type { net } from '@gen/net';
import type { RankActivityTitleRef } from '@gen/refs';
import { BanquetItemUI } from '@gen/ui/banquet/item/BanquetItemUI';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressModel } from '@/game/view/dress/DressModel';
import { guestLook } from '@/game/view/dress/guestLook';
import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';

const BOW = 8;
const BOW_MS = 300;
/**
 * The plate is tall only when it carries the winner's name beneath the title.
 */
const PLATE = { width: 156, high: 42, tall: 68 };

/** A place at the banquet: whoever won that title, or an empty chair. Its origin are the soles. */
export class BanquetItem extends BanquetItemUI {
  private readonly plate = new Box();
  private readonly ground = new Image();
  private readonly title = new Label();
  private readonly who = new Label();
  private isBehind = false;
  /**
   * The look last put on, joined to a string, so that an unchanged one is not dressed again with
   * each draw.
   */
  private look = '';

  /** `plates` lie over all guests. Behind the table only the title is shown, over the head. */
  stand(scale: number, isBehind: boolean, plates: Box) {
    const [width, height] = [DressModel.WIDTH * scale, DressModel.HEIGHT * scale];
    this.isBehind = isBehind;
    Object.assign(this.boxModel, { width, height, x: -width / 2, y: -DressModel.FEET * scale });
    // Reaches 70 pixels to both sides of the origin and from the soles up to the height of the
    // model.
    Object.assign(this.boxTap, { width: 140, height, x: -70, y: -height });
    this.boxModel.pivot.set(0, 0);
    plates.addChild(this.plate);
    // The plate lies in another box, so it is placed by the seat's own x and y. Behind the table
    // its lower edge reaches 4 pixels below the top of the model; in front it starts 4 above the
    // soles.
    this.plate.position.set(this.x - PLATE.width / 2, this.y + (isBehind ? -height - PLATE.high + 4 : -4));
    this.plate.addChild(this.ground);
    const text = { width: PLATE.width - 16, x: 8, align: 'center', height: 34 };
    this.plate.addChild(Object.assign(this.title, text, { style: 'rowTitle', fontSize: 24 }));
    this.plate.addChild(Object.assign(this.who, text, { style: 'caption', y: 30, color: '#5A3220' }));
  }

  setData({ name }: RankActivityTitleRef, winner: net.CmdBanquetInfo | undefined, isChosen: boolean) {
    const isTall = !this.isBehind && !!winner;
    const skin = isChosen ? 'tag-gold' : winner ? 'plate' : 'plate-dark';
    const height = isTall ? PLATE.tall : PLATE.high;
    Object.assign(this.ground, { skin, width: PLATE.width, height });
    this.title.text = winner ? name : '虚位以待';
    this.title.color = winner && !isChosen ? '#D04A2F' : '#FFFFFF';
    this.title.y = isTall ? 2 : 3;
    this.who.text = isTall ? winner!.playerName : '';
    this.who.color = isChosen ? '#FFFFFF' : '#5A3220';
    this.imgSeat.visible = !winner;
    this.boxModel.visible = !!winner;
    const look = guestLook(winner?.clothingRefId ?? []);
    // Compared before the new look is stored below; the other way round they would always be equal
    // and nobody would be dressed.
    if (winner && this.look !== look.join()) DressHelper.putModelWithClothes(this.boxModel, look);
    this.look = look.join();
  }

  /** Thanks whoever asks for advice. */
  bow() {
    // Whoever wants no motion sees no bow; the caller need not check.
    if (wantsStillness()) return;
    const { boxModel } = this;
    Tween.to(boxModel, { angle: BOW }, BOW_MS, Ease.quadOut, () =>
      Tween.to(boxModel, { angle: 0 }, BOW_MS, Ease.quadInOut),
    );
  }
}
