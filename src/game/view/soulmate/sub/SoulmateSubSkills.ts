/*
 * Shows a soulmate's skills, with the effect and price of the chosen one, and raises its level.
 * setData derives the whole display from the level in SoulmateProxy and runs again on each
 * selection. Level 0 stands for a skill not yet known, which needs intimacy instead of currency.
 */
import { CmdCode } from '@gen/net';
import type { SoulmateSkillRef } from '@gen/refs';
import { SoulmateSubSkillsUI } from '@gen/ui/soulmate/sub/SoulmateSubSkillsUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { SoulmateSkillRefMgr } from '@/data/ref/SoulmateSkillRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { SoulmateProxy } from '../SoulmateProxy';
import { skillCost, TOP_SKILL_LEVEL } from '../soulmateRules';

/**
 * The ratio is in ten-thousandths, so dividing by 100 gives percent: 250 becomes +2.5%.
 */
const percent = (ratio: number) => `+${ratio / 100}%`;

/** What he can do, and what it takes to do it better. */
export class SoulmateSubSkills extends SoulmateSubSkillsUI {
  private chosen = 0;

  setData(soulmateRefId: number) {
    const rows = SoulmateSkillRefMgr.it.getSkillsOf(soulmateRefId);
    const { skill } = SoulmateProxy.re.getInfo(soulmateRefId)!;
    // A skill missing from his info counts as level 0, and the checks below rely on that.
    const levelOf = ({ refId }: SoulmateSkillRef) => skill.find(known => known.skillRefId === refId)?.level ?? 0;
    this.list.renderHandler = (cell, index, row) => cell.setData(row, levelOf(row), index === this.chosen);
    this.list.onSelect = index => {
      this.chosen = index;
      this.setData(soulmateRefId);
    };
    this.list.array = rows;

    const row = rows[this.chosen]!;
    const level = levelOf(row);
    const isTop = level >= TOP_SKILL_LEVEL;
    this.lbName.text = row.name;
    // An unknown skill shows what its first level would give. With a ratio of 50, levels 0 and 1
    // both show +0.5%, and level 3 shows +1.5%.
    const effect = `${row.effect}${percent(row.ratio * Math.max(level, 1))}`;
    this.lbEffect.text = `${level ? Language.p667 : Language.p669}：${effect}`;
    this.lbNext.text = level && !isTop ? `${Language.p668} ${percent(row.ratio)}` : '';
    this.btnUp.skin = level && !isTop ? 'btn-yellow' : 'btn-grey';
    this.btnUp.label = level ? (isTop ? '已满级' : '升级') : `亲密${row.level}级`;
    this.btnUp.labelY = level && !isTop ? -22 : -4;
    this.cost.visible = level > 0 && !isTop;
    // The price depends on the present level: going from 3 to 4 costs 2 + 3 = 5.
    this.cost.setData(new ItemVO(eCURRENCY_INITIAL_TYPE.THE_KEY_OF_MIND, skillCost(level)));
    this.btnUp.onClick(() => this.levelUp(soulmateRefId, row, level));
  }

  /**
   * The button can be tapped in its grey state too, so each reason for a refusal gets its own tip
   * here. The level is the one that setData drew. Nothing is redrawn after the reply; the new
   * level shows with the next setData.
   */
  private async levelUp(soulmateRefId: number, { refId, level: needed }: SoulmateSkillRef, level: number) {
    if (!level) return UIHelper.showTips(`${Language.p670}：亲密${needed}级`);
    if (level >= TOP_SKILL_LEVEL) return UIHelper.showTips(Language.p672);
    const cost = new ItemVO(eCURRENCY_INITIAL_TYPE.THE_KEY_OF_MIND, skillCost(level));
    if (!cost.isEnough) {
      UIHelper.showTips(Language.p671);
      return UIHelper.showItemGetWay(cost);
    }
    BeMgr.it.bindCode(this.btnUp, CmdCode.SoulmateSkillLevelUp);
    await SoulmateProxy.re.sendSkillLevelUp(soulmateRefId, refId);
  }
}
