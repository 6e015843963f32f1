/*
 * Sets the limits of the level just left beside those of the level passed in, with the hall that
 * goes with it, and closes on a click.
 */
import { GuildLevelUpDialogUI } from '@gen/ui/guild/GuildLevelUpDialogUI';
import { GuildLevelRefMgr } from '@/data/ref/GuildLevelRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { hallOf } from './GuildMainShowVO';

/** The guild has grown by a level, and its hall with it. */
export class GuildLevelUpDialog extends BaseMediator<GuildLevelUpDialogUI, number> {
  static readonly NAME = 'GuildLevelUpDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new GuildLevelUpDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const level = this.getArgs();
    // Both levels need a ref. An argument of 5 reads 4 and 5, while 1 would look for level 0, so
    // the argument has to be the new level and not the old.
    const [old, now] = [level - 1, level].map(level => GuildLevelRefMgr.it.getGuildLevelRefById(level)!);
    turnRays(ui.imgRays);
    ui.onClick(() => this.onBtnClose());
    ui.imgBuilding.skin = hallOf(level);
    ui.lbOldLevel.text = `${level - 1}级`;
    ui.lbNewLevel.text = `${level}级`;
    ui.lbPeople.text = `会员上限 ${old!.peopleLimit} → ${now!.peopleLimit}`;
    ui.lbSkills.text = `科技上限 ${old!.skillLimit} → ${now!.skillLimit}`;
  }
}
