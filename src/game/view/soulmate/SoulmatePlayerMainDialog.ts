/*
 * Shows one soulmate at home with three pages, gifts, skills and clothes, and the buttons to
 * everything else done with him. Setup wires all that reacts and draw shows the current state from
 * SoulmateProxy, the open page included. Whatever pleases him, a greeting, a new gift or a click
 * on the last one, ends in feel, which gives him a mood, hearts and a sentence.
 */
import { CmdCode } from '@gen/net';
import { SoulmatePlayerMainDialogUI } from '@gen/ui/soulmate/view/SoulmatePlayerMainDialogUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { SoulmateIntimacyLevelRefMgr } from '@/data/ref/SoulmateIntimacyLevelRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { Button, ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import type { PieceName } from '@/sound/music';
import { Sound } from '@/sound/Sound';
import { lastGiftOf } from './giveGift';
import { riseHearts } from './riseHearts';
import { SoulmateIntimacyLevelDialog } from './SoulmateIntimacyLevelDialog';
import { SoulmateObtainIntimacyDialog } from './SoulmateObtainIntimacyDialog';
import { SoulmateProxy } from './SoulmateProxy';
import { SoulmateUtil } from './SoulmateUtil';
import { RPSoulmatePath } from './soulmateCtrl';
import { functionsOf } from './soulmateFunctions';

/**
 * By refId of the soulmate; one added without an entry here would have no piece to play.
 */
const HIS_MUSIC: Record<number, PieceName> = { 1: 'shenYan', 2: 'guNanfeng', 3: 'xieYunzhi', 4: 'jiangZhaoye' };

/** A way from a soulmate to something that one does with him. */
export interface SoulmatePlayerFunctionVO {
  label: string;
  icon: string;
  /** The function that has to be open. */
  fnId: number;
  badge?: string;
  open: (event: ClickEvent) => unknown;
}

/** Of the pages in the sheet. */
enum SoulmatePage {
  /**
   * The numbers 0, 1 and 2 are also places in buttons and in the nodes of draw, so all three
   * orders have to change together.
   */
  gifts,
  skills,
  clothes,
}

/** One soulmate at home: what he says, gifts, skills and clothes, and the ways to all that one does with him. */
export class SoulmatePlayerMainDialog extends BaseMediator<SoulmatePlayerMainDialogUI, number> {
  static readonly NAME = 'SoulmatePlayerMainDialog';
  static readonly fnId = eOpenRefId.soulmate;

  private page = SoulmatePage.gifts;

  init() {
    this.setViewComponent(new SoulmatePlayerMainDialogUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.ItemBc,
      CmdCode.SoulmateList,
      CmdCode.SoulmateIntimacyInfoBc,
      CmdCode.SoulmateSkillUnlockBc,
      CmdCode.SoulmateSkillLevelUp,
      CmdCode.SoulmateChangeClothing,
      CmdCode.SoulmateDailyTouch,
      CmdCode.PlayerAppendInfoSave,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    const refId = this.getArgs();
    const { name, title } = SoulmateRefMgr.it.getSoulmateRefById(refId)!;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.titleName.text = name;
    ui.lbTitle.text = title;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.soulmate;
    Sound.playMusic(HIS_MUSIC[refId]!, SoulmatePlayerMainDialog.NAME);

    const { left, right } = functionsOf(refId);
    // Asked only while setting up: a function that opens while the dialog is shown appears the
    // next time it is opened.
    const open = ({ fnId }: { fnId: number }) => OpenMgr.it.checkOpenId(fnId);
    ui.listLeft.array = left.filter(open);
    ui.listRight.array = right.filter(open);
    ui.greeting.setData(refId);
    ui.greeting.onGreeted = () => this.feel('smile', SoulmateUtil.getWord(refId, 'greeting'));
    // He has kept it, and knows whom it is from.
    UIHelper.bindClick(ui.boxPlace.gift, () => this.feel('smile', SoulmateUtil.getThanks(refId, lastGiftOf(refId))));
    bindView(ui.info, SoulmateObtainIntimacyDialog, () => refId);
    bindView(ui.btnLevels, SoulmateIntimacyLevelDialog, () => refId);
    // The place of a button is its page, so the third one turns to clothes.
    for (const [page, button] of this.buttons.entries()) button.onClick(() => this.turnTo(page));
    ui.gifts.onGiven = (giftRefId, isDearest) => this.thank(giftRefId, isDearest);
    RPMgr.setNode(ui.btnSkills, RPSoulmatePath.skills(refId));
    RPMgr.setNode(ui.btnClothes, RPSoulmatePath.clothes(refId));
  }

  private get buttons(): Button[] {
    const { btnRelation, btnSkills, btnClothes } = this.ui;
    return [btnRelation, btnSkills, btnClothes];
  }

  /**
   * The page is set first, because draw reads it to choose what to show.
   */
  private turnTo(page: SoulmatePage) {
    this.page = page;
    this.draw();
  }

  override draw() {
    const { ui, page } = this;
    const refId = this.getArgs();
    const { intimacy, clothingRefId, dailyTouch } = SoulmateProxy.re.getInfo(refId)!;
    ui.boxPlace.show(refId, clothingRefId);
    const giftRefId = lastGiftOf(refId);
    // A refId of 0 means there is no gift to show. The picture is then hidden, and no icon is
    // looked up for it.
    ui.boxPlace.gift.visible = giftRefId > 0;
    if (giftRefId) ui.boxPlace.gift.skin = new ItemVO(giftRefId).getItemIcon();
    ui.greeting.btnTouch.visible = !dailyTouch;
    SoulmateUtil.showIntimacy(ui.info, refId, true);
    // At the highest level there is no row for level + 1. The button is then hidden and the
    // preview of the reward left alone.
    const next = SoulmateIntimacyLevelRefMgr.it.getSoulmateIntimacyLevelRefById(intimacy!.level + 1);
    ui.btnLevels.visible = !!next;
    if (next) {
      ui.boxNext.showTipsEnable = false;
      // Just the first item of the reward is shown, so every level that can come next needs at
      // least one.
      ui.boxNext.setData(ItemUtils.design2itemList(next.reward)[0]!);
      ui.lbNext.text = `${next.refId}级奖励`;
    }
    this.buttons.forEach((button, i) => {
      button.selected = i === page;
    });
    [ui.gifts, ui.skills, ui.clothes].forEach((node, i) => {
      node.visible = i === page;
      // Only the open page gets its data. The others catch up when turnTo draws them, so a change
      // that comes while they are hidden costs nothing.
      if (node.visible) node.setData(refId);
    });
  }

  /** He looks at it, and says so. */
  private thank(giftRefId: number, isDearest: boolean) {
    this.feel(isDearest ? 'laugh' : 'smile', SoulmateUtil.getThanks(this.getArgs(), giftRefId));
  }

  /**
   * Mood, hearts and words go together here, so that every cause looks alike.
   */
  private feel(mood: string, text: string) {
    // A greeting or gift may be answered after the dialog was closed, when there is nobody left to
    // move.
    if (this.isShut) return;
    const { man } = this.ui.boxPlace;
    man.feel(mood);
    riseHearts(man);
    this.ui.greeting.say(text);
  }
}
