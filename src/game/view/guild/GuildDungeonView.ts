/*
 * Shows one trial door at a time and turns its main button into whatever that door calls for: go
 * on, open, buy attempts or fight. The shared state is refId. show sets it and paints what belongs
 * to the door alone, then calls draw, which repaints what server news can change; act reads it at
 * the click. handleNotification either moves on to the next door or only draws. A fight runs
 * across two waits and comes back to the door it began at.
 */
import { CmdCode } from '@gen/net';
import type { GuildBossRef } from '@gen/refs';
import { GuildDungeonViewUI } from '@gen/ui/guild/GuildDungeonViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { GuildBossRefMgr } from '@/data/ref/GuildBossRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { ResultType } from '@/game/view/fight/ResultType';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { hasIdleTalents } from '@/game/view/talent/hasIdleTalents';
import { roomOf } from '@/game/view/talent/item/TalentRoom';
import { breathe, hop, speak } from '@/game/view/talent/liveliness';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Ease, Tween, type UIComponent, wantsStillness } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { Sound } from '@/sound/Sound';
import { GuildConst } from './GuildConst';
import { GuildMediator } from './GuildMediator';
import { GuildProxy } from './GuildProxy';
import { GuildTrialDialog } from './GuildTrialDialog';
import { GuildTrialOpenDialog } from './GuildTrialOpenDialog';
import { isBeaten, isOpen, nextDoor, trialAttempts } from './trial';

const { GUILD_TRIAL_CHALLENGE, GUILD_TRIAL_CARD } = eCURRENCY_INITIAL_TYPE;
const SHADOW = '#4A3552';
/**
 * The stamp starts at 2.6 times its size and shrinks to 1 within STAMP_MS.
 */
const STAMP_FROM = 2.6;
const STAMP_MS = 220;

/** Who stands in a door. */
const keeperOf = ({ talents }: GuildBossRef) => Number(talents.split('|')[0]);

/** The doors of the trial: the guild opens one after another, and all its people knock. */
export class GuildDungeonView extends GuildMediator<GuildDungeonViewUI> {
  static readonly NAME = 'GuildDungeonView';
  static readonly fnId = eOpenRefId.guildTrial;

  /**
   * Once nextDoor names none, the last ref stands in, so the view still has a door to show. That
   * needs at least one ref in the table.
   */
  private refId = nextDoor()?.refId ?? GuildBossRefMgr.it.getRefs().at(-1)!.refId;

  init() {
    // Somebody may open the next door at any moment.
    const next = GuildBossRefMgr.it.getGuildBossRefById(this.refId + 1);
    // The next door is looked up as refId + 1, so ids have to run on without gaps. After the last
    // door nothing is found and the list stays as it was.
    if (next) this._laterPictures = [roomOf(next.trade), PathUtil.getPaintingLargeBg({ refId: keeperOf(next) }, true)];
    this.setViewComponent(new GuildDungeonViewUI());
  }

  override listNotificationInterests() {
    const { GuildBossList, GuildBossUpdateBc, GuildUnlockBoss, GuildUnlockBossBc, GuildExitBc, ItemBc } = CmdCode;
    return [GuildBossList, GuildBossUpdateBc, GuildUnlockBoss, GuildUnlockBossBc, GuildExitBc, ItemBc];
  }

  override handleNotification(notification: Notification) {
    const next = nextDoor();
    // The others go on to the next door, and so does he.
    const isOver = notification.getName() === CmdCode.GuildUnlockBossBc && isBeaten(this.refId);
    // Both must hold. A broadcast that comes while he looks at an unbeaten door only redraws, so
    // he isn't pulled away from it. With door 3 beaten and 4 next, it shows 4. show ends in draw,
    // so either way the numbers are fresh.
    if (isOver && next) this.show(next.refId);
    else this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    this.setTitle(Language.Lang.lb57);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.guildTrial;
    showCurrencies(ui, [GUILD_TRIAL_CHALLENGE]);
    ui.imgBubble.scale.x = -1;
    breathe(ui.imgKeeper);
    // With the pivot in the middle, the shrinking in pressStamp closes in on the centre and not on
    // a corner.
    ui.imgStamp.pivot.set(ui.imgStamp.width / 2, ui.imgStamp.height / 2);
    bindView(ui.btnRank, GuildTrialDialog);
    ui.btnFight.onClick(event => this.act(event));
    // Set before the first show below, because draw fills this list. The second value marks the
    // chosen door and is compared when the cell is rendered, so a change of refId shows only after
    // a new rendering.
    ui.listDoor.renderHandler = (cell, _, refId: number) => {
      cell.setData(refId, refId === this.refId);
      UIHelper.bindClick(cell, () => this.show(refId));
    };
    this.show(this.refId);
  }

  override askServer() {
    GuildProxy.re.trial.sendGuildBossListReqMsg();
  }

  private get door() {
    // Looked up anew at each reading, so it follows refId. Whoever needs the same door after a
    // wait must keep it in a variable, as fight does.
    return GuildBossRefMgr.it.getGuildBossRefById(this.refId)!;
  }

  private show(refId: number) {
    // Must come first: the door read on the next line depends on it.
    this.refId = refId;
    const { ui, door } = this;
    ui.room.trade = door.trade;
    PathUtil.getPaintingLargeBg({ refId: keeperOf(door) }, true, ui.imgKeeper);
    ui.lbName.text = `第${refId}关 ${door.name}`;
    ui.listReward.array = ItemUtils.design2itemList(door.reward);
    this.draw();
    // The keeper speaks here and not in draw, so news from the server doesn't make him repeat
    // himself.
    speak(ui.boxSpeech, ui.lbSpeech, isBeaten(refId) ? door.farewell : door.greeting);
  }

  override draw() {
    const { ui, door } = this;
    const { hp, refId } = door;
    const { re } = GuildProxy;
    const [open, beaten] = [isOpen(refId), isBeaten(refId)];
    // A door without a record counts as unhurt. With 1000 hp and 250 total damage, 750 are left
    // and the bar stands at 0.75.
    const left = hp - (re.trial.guildBossInfoData.get(refId)?.totalDamage ?? 0);
    ui.barLife.value = left / hp;
    ui.barLife.label = beaten ? '已经认输' : `${MathUtil.brief(left)}/${MathUtil.brief(hp)}`;
    ui.imgKeeper.color = open ? '#FFFFFF' : SHADOW;
    ui.imgLock.visible = !open;
    ui.imgStamp.visible = beaten;
    ui.lbPower.text = MathUtil.brief(hp);
    ui.lbGuildPower.text = MathUtil.brief(re.trial.guildBossTotalMemberPower);
    const next = nextDoor();
    ui.btnFight.label = beaten ? (next ? '下一道门' : '已通关') : open ? '挑战' : '开启';
    // Yellow in three cases: a beaten door with another after it, an open one, or a closed one
    // that is next while the player leads the guild. Grey changes only the look: the click still
    // reaches act, which tells him why he can't go on.
    const canAct = beaten ? !!next : open || (re.isLeader && refId === next?.refId);
    ui.btnFight.skin = canAct ? 'btn-yellow' : 'btn-grey';
    ui.listDoor.array = GuildBossRefMgr.it.getRefs().map(({ refId }) => refId);
  }

  /**
   * The first check that applies ends the click, so their order decides what the player reads. A
   * beaten or closed door is dealt with before attempts are counted, and he isn't asked to buy any
   * for a door he can't fight.
   */
  private act(event: ClickEvent) {
    const { refId } = this;
    const next = nextDoor();
    if (isBeaten(refId)) return next ? this.show(next.refId) : UIHelper.showTips(Language.p449);
    if (!isOpen(refId)) return this.openDoor();
    if (!trialAttempts()) return UIHelper.commonBuySelectAdDialog(GUILD_TRIAL_CHALLENGE, GUILD_TRIAL_CARD, event);
    // Idle talents only raise a question. The fight then starts from its callback, if he agrees.
    if (hasIdleTalents()) return UIHelper.showConfirmView(Language.p450, () => this.fight(event.target));
    return this.fight(event.target);
  }

  private openDoor() {
    // The order of the doors is tested before the rank, so a leader too reads that the earlier
    // door comes first.
    if (this.refId !== nextDoor()?.refId) return UIHelper.showTips('先打完前一道门');
    if (!GuildProxy.re.isLeader) return UIHelper.showTips(GuildConst.GUILD_TRIAL_NOT_ENOUGH_TIP);
    return ViewMgr.it.push(GuildTrialOpenDialog, this.refId);
  }

  private async fight(target: UIComponent) {
    // Kept from before the waits: a click or a broadcast may change refId meanwhile, and the
    // result belongs to this door.
    const { door } = this;
    BeMgr.it.bindCode(target, CmdCode.GuildBossBattle);
    const { battleResult, bossInfo, damage, reward } = await GuildProxy.re.trial.sendGuildBossBattleReqMsg(door.refId);
    const done = `打掉了${MathUtil.brief(damage)}`;
    const outcome = await FightProxy.re.play(battleResult!, { reward, headline: done, comfort: `没全放倒，也${done}` });
    // Stands above the check for a closed view, so the reward of a lost fight is shown even if
    // this view is gone by now.
    if (outcome === ResultType.lose) showReward(reward);
    // The view may have been closed during either wait, and everything below works on its parts.
    if (!this.isOpen) return;
    // Goes back to the door he fought at, so that the hop and the stamp don't land on another
    // keeper.
    this.show(door.refId);
    // The boss's own state decides here, not the outcome of the fight.
    if (!bossInfo!.dead) return;
    hop(this.ui.imgKeeper);
    this.pressStamp();
    UIHelper.showTips(`${door.name}认输了，商会资金+${door.bounty}`);
  }

  private pressStamp() {
    const { imgStamp } = this.ui;
    // Returns before the scale is touched, so the stamp simply appears at the size it has, without
    // a sound.
    if (wantsStillness()) return;
    imgStamp.scale.set(STAMP_FROM);
    Tween.to(imgStamp.scale, { x: 1, y: 1 }, STAMP_MS, Ease.quadIn, () => Sound.play('furniture'));
  }
}
