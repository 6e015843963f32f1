/*
 * Lets the player browse avatars, avatar frames or chat bubbles, try one in the preview and put it
 * on. One script serves the three kinds: flush sets the kind and fills the list, resetPoint then
 * picks the first row, and a selection goes through choose to draw. Preview, button label and
 * button action share the chosen row and the kind.
 */
import { CmdCode, net } from '@gen/net';
import { IdentityPersonalityInfoUI } from '@gen/ui/Identity/IdentityPersonalityInfoUI';
import { DEFAULT_BUBBLE } from '@/data/constants';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { PlayerProxy } from '@/data/PlayerProxy';
import { AvatarFrameRefMgr } from '@/data/ref/AvatarFrameRefMgr';
import { AvatarRefMgr } from '@/data/ref/AvatarRefMgr';
import { ChatBubbleMgr } from '@/data/ref/ChatBubbleMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Box, Class, ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { SMediator } from '@/qj/window/SMediator';
import { IdentityUseAvatar } from '../item/IdentityUseAvatar';
import { IdentityUseAvatarFrame } from '../item/IdentityUseAvatarFrame';
import { IdentityUseChatBubble } from '../item/IdentityUseChatBubble';
import type { IdentityUseItem, Wearable } from '../item/IdentityUseItem';

const { avatar, avatarFrame, chatBubble } = net.CmdPlayerPersonalityType;
type Kind = net.CmdPlayerPersonalityType;

const CELLS: Partial<Record<Kind, Class<IdentityUseItem>>> = {
  [avatar]: IdentityUseAvatar,
  [avatarFrame]: IdentityUseAvatarFrame,
  [chatBubble]: IdentityUseChatBubble,
};

/** The rows of a kind under one name for their ids. */
function rowsOf(kind: Kind): Wearable[] {
  if (kind === avatar)
    return AvatarRefMgr.it.getAllAvatarRef().map(row => ({ ...row, refId: row.avatarRefId, validDays: 0 }));
  if (kind === avatarFrame)
    return AvatarFrameRefMgr.it.getAllAvatarFrameRef().map(row => ({ ...row, refId: row.avatarFrameRefId }));
  // A kind other than the two above ends here, so a new kind needs its own branch as well as a
  // cell class in CELLS.
  return ChatBubbleMgr.it.getAllBubbleRef().map(row => ({ ...row, refId: row.chatFaceRefId }));
}

const isHeld = ({ refId }: Wearable) => ItemUtils.getResItemNum(refId) > 0;

/** Avatars, frames and bubbles: tried on above, worn by the button. */
export class IdentityPersonalityScript extends SMediator<Box> {
  static readonly NAME = 'IdentityPersonalityScript';

  private ui!: IdentityPersonalityInfoUI;
  private kind: Kind = avatar;
  private chosen?: Wearable;

  override listNotificationInterests() {
    return [CmdCode.ChangePlayerPersonality];
  }

  override handleNotification() {
    // The list is refreshed but not sorted again, so a row just put on keeps its place until the
    // next flush.
    if (this.owner.visible) this.draw();
  }

  override onRegister() {
    const ui = this.owner.addChild(new IdentityPersonalityInfoUI());
    this.ui = ui;
    ui.list.renderHandler = (cell, _, row: Wearable) => {
      (cell as IdentityUseItem).setData(row);
      // Compared by id, since each read of rows builds new objects.
      (cell as IdentityUseItem).select(row.refId === this.chosen?.refId);
    };
    ui.list.onSelect = (_, row) => this.choose(row as Wearable);
    ui.btn.onClick(event => this.act(event));
  }

  override flush(kind: Kind) {
    this.kind = kind;
    // Emptied before the cell class changes, so that rows of the former kind are not handed to
    // cells of the new one. The chosen row is left alone here; after a change of kind resetPoint
    // must follow, or the preview would take an id of the old kind for the new.
    this.ui.list.array = [];
    this.ui.list.itemRender = CELLS[kind]!;
    this.ui.list.array = this.rows;
  }

  resetPoint() {
    this.ui.list.scrollPosition = 0;
    this.choose(this.rows[0]!);
  }

  /** What is worn first, then what is held. */
  private get rows() {
    // Lower comes first: worn and held gives 0, worn but not held 1, held only 2, neither 3. Ties
    // fall back to the row's sort value. rowsOf has made a new array, so sorting in place does not
    // reorder the reference table.
    const orderOf = (row: Wearable) => 2 * Number(!this.isWorn(row)) + Number(!isHeld(row));
    return rowsOf(this.kind).sort((a, b) => orderOf(a) - orderOf(b) || a.sort - b.sort);
  }

  private isWorn({ refId }: Wearable) {
    return PlayerProxy.re.isWearPersonality(this.kind, refId);
  }

  private choose(row: Wearable) {
    this.chosen = row;
    this.draw();
  }

  private draw() {
    const { ui, kind, chosen } = this;
    ui.list.refresh();
    if (!chosen) return;
    // The chosen row stands in for its own kind and what is worn fills the others: trying on frame
    // 7 shows it around the present avatar.
    const idOf = (type: Kind) => (type === kind ? chosen.refId : PlayerProxy.re.getMyPersonalityId(type));
    ui.viewHead.setDataById(idOf(avatar), idOf(avatarFrame));
    ui.viewHead.visible = kind !== chatBubble;
    ui.imgLabBg.visible = kind === chatBubble;
    ui.imgLabBg.skin = PathUtil.getChatBubbleUrl(idOf(chatBubble) || DEFAULT_BUBBLE);
    ui.labCondition.text = chosen.desc || Language.p623;
    ui.labTimeDesc.text = chosen.validDays > 0 ? StringUtil.format(Language.x191, chosen.validDays) : Language.xf58;
    this.drawButton(chosen);
  }

  private drawButton(chosen: Wearable) {
    // Not held is tested before worn, in the same order as in act, so label and action agree for a
    // row.
    const [skin, label] = !isHeld(chosen)
      ? ['btn-yellow', Language.p773]
      : this.isWorn(chosen)
        ? ['btn-grey', Language.p312]
        : ['btn-red', Language.p627];
    Object.assign(this.ui.btn, { skin, label });
  }

  private act({ target }: ClickEvent) {
    const { chosen, kind } = this;
    if (!chosen) return;
    if (!isHeld(chosen)) return ItemUtils.showCommonItemDetail(new ItemVO(chosen.refId));
    if (this.isWorn(chosen)) return UIHelper.showTips(Language.p312);
    BeMgr.it.bindCode(target, CmdCode.ChangePlayerPersonality);
    PlayerProxy.re.requestChangePlayerPersonality(kind, chosen.refId);
  }
}
