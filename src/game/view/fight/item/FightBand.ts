import type { net } from '@gen/net';
import { FightBandUI } from '@gen/ui/fight/item/FightBandUI';
import { BattleSkillRefMgr } from '@/data/ref/BattleSkillRefMgr';
import { Ease, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { facePicture } from '../fightPictures';

const WIDTH = 1000;
const FACE = 380;
const WORDS = 370;
/** On the rivals' band they stand before the face. */
const RIVAL_WORDS = 270;
const COME = 180;
const STAY = 700;
const GO = 160;

/** Slides over the stage with the face of who shows his skill. */
export class FightBand extends FightBandUI {
  show({ skillId }: net.BattleEffectInfo, { talentRefId }: net.BattleTalentInfo, isRival: boolean, speed: number) {
    const { name, line } = BattleSkillRefMgr.it.getSkillRef(skillId)!;
    const { imgBand, imgFace, lbName, lbLine } = this;
    imgBand.skin = isRival ? 'fight/band-rival' : 'fight/band';
    imgFace.skin = facePicture(talentRefId);
    imgFace.x = isRival ? WIDTH : 0;
    imgFace.width = FACE;
    imgBand.x = isRival ? WIDTH : 0;
    imgBand.scale.x = imgFace.scale.x = isRival ? -1 : 1;
    lbName.text = name;
    lbLine.text = line;
    lbName.x = lbLine.x = isRival ? RIVAL_WORDS : WORDS;
    const middle = (this.parent!.width - WIDTH) / 2;
    const side = isRival ? WIDTH : -WIDTH;
    this.visible = true;
    Sound.play('skill');
    this.x = middle + side;
    Tween.to(this, { x: middle }, COME / speed, Ease.cubicOut);
    this.timer.once((COME + STAY) / speed, () => {
      Tween.to(this, { x: middle - side }, GO / speed, Ease.quadIn, () => {
        this.visible = false;
      });
    });
  }
}
