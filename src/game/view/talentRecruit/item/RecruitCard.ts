/*
 * Draws one card and moves it through its stages. setData fills the face, lay gives the card its
 * place and hides it, fly brings it in with its back up, and turn shows the face. home and size
 * hold the resting place that lay was given; fly, turn and settle all aim for it, so lay has to
 * come before them. settle can cut in at any stage and leads to the same end, while showFace
 * serves a card that is just shown.
 */
import { RecruitCardUI } from '@gen/ui/talentRecruit/item/RecruitCardUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { Ease, Image, Tween } from '@/qj/engine';
import type { Drawn } from '../drawn';

const CARD = { width: 274, height: 376 };
const FLY_MS = 320;
const TURN_MS = 240;
const SPIN = 0.6;

/** Somebody who came to the fair: first a back, then a face. */
export class RecruitCard extends RecruitCardUI {
  private home = { x: 0, y: 0, rotation: 0 };
  private size = 1;

  constructor() {
    super();
    // Scaling and turning go about the middle, while x and y still mean the upper left corner.
    this.origin.set(CARD.width / 2, CARD.height / 2);
    this.boxFace.visible = false;
  }

  setData({ talentRefId, fragments }: Drawn) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    this.imgFrame.skin = PathUtil.getCharacterQualityBg(ref.order);
    this.imgGround.skin = `talent/card-q${ref.order}`;
    PathUtil.getPaintingBgOfCfg(ref, this.imgTalent);
    this.lbName.text = ref.name;
    this.lbName.color = GameUtil.getOrderColor(ref.order);
    this.imgNew.visible = !fragments;
    this.boxFragments.visible = !!fragments;
    this.lbFragments.text = `${Language.languageTalentRecruit.fragments} ${fragments}`;
    this.boxStars.visible = !fragments;
    // Stars are added to those already there, so a card is to be given its data only once.
    for (let i = 0; i < ref.order; i++)
      this.boxStars.addChild(Object.assign(new Image(), { skin: 'talent/star', width: 44, height: 44 }));
  }

  /** Only who he is, without telling what a draw has brought. */
  showFace(talentRefId: number) {
    this.setData({ talentRefId, fragments: 0 });
    this.imgNew.visible = false;
    this.face();
  }

  /** Takes its place on the screen; the card is turned about its middle. */
  lay(x: number, y: number, size = 1, rotation = 0) {
    // From the middle to the corner: a middle of 375, 520 becomes 238, 332. The size plays no
    // part, as the card shrinks about its middle.
    this.home = { x: x - CARD.width / 2, y: y - CARD.height / 2, rotation };
    this.size = size;
    this.visible = false;
    Object.assign(this, this.home);
    this.scale.set(size);
  }

  /** Comes with its back up. */
  fly(from: { x: number; y: number }) {
    this.visible = true;
    Object.assign(this, from, { rotation: this.home.rotation + SPIN });
    Tween.to(this, this.home, FLY_MS);
  }

  turn() {
    // The card narrows to nothing, and the face is put up at that moment, when the change cannot
    // be seen. Each half takes 120 ms.
    Tween.to(this.scale, { x: 0 }, TURN_MS / 2, Ease.quadIn, () => {
      this.face();
      Tween.to(this.scale, { x: this.size }, TURN_MS / 2, Ease.backOut);
    });
  }

  /** As it is in the end. */
  settle() {
    // Position and scale are moved by separate tweens, and both have to stop, or a running one
    // would pull the card away from its end state.
    Tween.clear(this);
    Tween.clear(this.scale);
    Object.assign(this, this.home, { visible: true });
    this.scale.set(this.size);
    this.face();
  }

  private face() {
    this.boxFace.visible = true;
    this.imgBack.visible = false;
  }

  override destroy() {
    // The scale is a tween target of its own, and a turn still running would go on to touch the
    // destroyed card.
    Tween.clear(this.scale);
    super.destroy();
  }
}
