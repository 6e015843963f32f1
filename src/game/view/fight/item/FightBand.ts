import { FightBandUI } from '@gen/ui/fight/item/FightBandUI';
import { BattleSkillRefMgr } from '@/data/ref/BattleSkillRefMgr';
import { Ease, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { facePicture } from '../fightPictures';
import type { FightFigure } from './FightFigure';

const WIDTH = 1000;
const FACE = 380;
const WORDS = 370;
/** With the face at the right end. */
const TURNED_WORDS = 270;
const COME = 180;
const STAY = 700;
const GO = 160;

/** Slides over the stage with the face of who shows his skill. */
export class FightBand extends FightBandUI {
  show(skillId: number, { talent, isRival, x }: FightFigure, speed: number) {
    // The own people stand before the band: the face shows where the caster does not.
    const turned = isRival || x < this.parent!.width / 2;
    const { name, line } = BattleSkillRefMgr.it.getSkillRef(skillId)!;
    const { imgBand, imgFace, lbName, lbLine } = this;
    imgBand.skin = isRival ? 'fight/band-rival' : 'fight/band';
    imgFace.skin = facePicture(talent.talentRefId);
    imgFace.x = turned ? WIDTH : 0;
    imgFace.width = FACE;
    imgBand.x = turned ? WIDTH : 0;
    imgBand.scale.x = imgFace.scale.x = turned ? -1 : 1;
    lbName.text = name;
    lbLine.text = line;
    lbName.x = lbLine.x = turned ? TURNED_WORDS : WORDS;
    const middle = (this.parent!.width - WIDTH) / 2;
    const side = turned ? WIDTH : -WIDTH;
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
