/*
 * Shows the dates with one soulmate that the player has passed and repeats them at once, singly or
 * all together. The window's argument is the soulmate's id. `load` fetches the stages first,
 * because `known` reads them from the proxy; `draw` lists them and colours the button by
 * `possible`. Both buttons ask `checkDate` before anything is sent.
 */
import { CmdCode } from '@gen/net';
import type { SoulmateStageRef } from '@gen/refs';
import { SoulmateHoneyFastPassUI } from '@gen/ui/soulmate/SoulmateHoneyFastPassUI';
import { SoulmateChapterRefMgr, SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll, showReward } from '@/game/view/item/showReward';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { checkDate, clearsLeft } from './goOnDate';
import { DATE_COST, ENERGY } from './honeyRules';

/** Dates that the player knows already: once more, without dressing up. */
export class SoulmateHoneyFastPass extends BaseMediator<SoulmateHoneyFastPassUI, number> {
  static readonly NAME = 'SoulmateHoneyFastPass';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateHoneyFastPassUI());
  }

  override async load() {
    const { re } = SoulmateProxy;
    const soulmateRefId = this.getArgs();
    // `known` reads each stage with `!`, so one that is missing would throw. The lists are fetched
    // side by side, and `super.load()` waits for all of them.
    await Promise.all(this.chapters.map(({ refId }) => re.dates.sendStageList(soulmateRefId, refId)));
    await super.load();
  }

  override listNotificationInterests() {
    return [CmdCode.SoulmateStageBattle, CmdCode.ItemBc];
  }

  private get chapters() {
    return SoulmateChapterRefMgr.it
      .getChaptersOf(this.getArgs())
      .filter(({ refId }) => SoulmateProxy.re.dates.getChapter(refId));
  }

  /** Those that bring the most first. */
  private get known() {
    const starsOf = ({ refId }: SoulmateStageRef) => SoulmateProxy.re.dates.getStage(refId)!.starCount;
    // Dates with clears left come before those used up, and within each group more stars come
    // first. With stars/clears of 3/0, 1/2 and 2/1 the order is 2/1, 1/2, 3/0.
    return this.chapters
      .flatMap(({ refId }) => SoulmateStageRefMgr.it.getStagesOf(refId))
      .filter(({ refId }) => SoulmateProxy.re.dates.getStage(refId)!.passed)
      .sort((a, b) => Number(!clearsLeft(a)) - Number(!clearsLeft(b)) || starsOf(b) - starsOf(a));
  }

  private get possible() {
    return ItemUtils.getResItemNum(ENERGY) < DATE_COST ? [] : this.known.filter(stage => clearsLeft(stage) > 0);
  }

  override onInitUI() {
    const { list, btnAll, viewEnergy } = this.ui;
    viewEnergy.dataSource = ENERGY;
    list.renderHandler = (cell, _, stage) => {
      cell.setData(stage, this.getArgs());
      cell.btnPass.onClick(event => this.pass(stage, event));
    };
    btnAll.onClick(event => this.passAll(event));
  }

  override draw() {
    const { list, boxEmpty, btnAll } = this.ui;
    const { known } = this;
    list.array = known;
    boxEmpty.visible = !known.length;
    fitDialog(this.ui, list);
    // Grey changes only the skin: a click still reaches `passAll`, where `checkDate` tells the
    // player what is in the way.
    btnAll.skin = this.possible.length ? 'btn-yellow' : 'btn-grey';
  }

  private async pass(stage: SoulmateStageRef, event: ClickEvent) {
    if (!checkDate(stage, event)) return;
    BeMgr.it.bindCode(event.target, CmdCode.SoulmateStageBattle);
    const { reward } = await SoulmateProxy.re.dates.sendStageBattle(stage.refId, [], true);
    showReward(reward);
  }

  private async passAll(event: ClickEvent) {
    // The sort puts a date with clears left in front if there is one, so checking the first speaks
    // for the whole list.
    const [best] = this.known;
    if (!best || !checkDate(best, event)) return;
    const { btnAll } = this.ui;
    btnAll.disabled = true;
    // `possible` is handed over as a function, so it can be read afresh when energy and clears
    // have gone down. `finally` frees the button even if a request fails.
    await claimAll(
      () => this.possible,
      ({ refId }) => SoulmateProxy.re.dates.sendStageBattle(refId, [], true),
    ).finally(() => {
      btnAll.disabled = false;
    });
  }
}
