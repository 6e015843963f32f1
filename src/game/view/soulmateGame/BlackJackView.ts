/*
 * Plays blackjack on top of GameView: a button picks an action, choose sends it, and the cards are
 * then revealed in steps. During the reveal drawHands gets hands that may be older or shorter than
 * those in the table; once the move is through, act calls draw, which shows the table as it is.
 */
import { CmdCode, net } from '@gen/net';
import { BlackJackViewUI } from '@gen/ui/soulmateGame/BlackJackViewUI';
import { PathUtil } from '@/data/PathUtil';
import { PlayerProxy } from '@/data/PlayerProxy';
import { UIHelper } from '@/game/view/common/UIHelper';
import { headOf } from '@/game/view/soulmate/item/SoulmateRowItem';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import type { Notification } from '@/qj/facade/Notification';
import { pointsOf } from './blackJack';
import { GameView } from './GameView';

const { hit, stand, doubleReward } = net.BlackJackActionType;
const { avatar } = net.CmdPlayerPersonalityType;
/**
 * The number of his cards from which the final reveal starts.
 */
const DEALT = 2;
const CARD_MS = 650;

/** Blackjack. */
export class BlackJackView extends GameView<BlackJackViewUI> {
  static readonly NAME = 'BlackJackView';

  init() {
    this.setViewComponent(new BlackJackViewUI());
  }

  override onInitUI() {
    super.onInitUI();
    const { btnHit, btnStand, btnDouble } = this.ui;
    btnHit.onClick(() => this.choose(hit));
    btnStand.onClick(() => this.choose(stand));
    btnDouble.onClick(() => this.dare());
  }

  override handleNotification(notification: Notification) {
    // The hands are emptied before the base class handles the message, so the cards of the new
    // game don't join those of the last.
    if (notification.getName() === CmdCode.BlackJackInitBc) {
      this.ui.handMine.clearCards();
      this.ui.handHis.clearCards();
    }
    super.handleNotification(notification);
  }

  protected get lead() {
    // With a lead of 0 the chat in GameView stays silent, so he makes no remarks about who is
    // ahead.
    return 0;
  }

  override draw() {
    super.draw();
    const { player, soulmate } = this.table.blackJack;
    this.drawHands(player, soulmate);
    this.ui.boxActions.visible = !this.isOver;
    // Grey is only a look: a tap still reaches dare, which explains why doubling brings nothing
    // more.
    this.ui.btnDouble.gray = !SoulmateProxy.re.games.canWinReward(this.table.soulMateRefId);
  }

  private drawHands(player: readonly net.ICmdPoker[], soulmate: readonly net.ICmdPoker[]) {
    const { ui, isPlayersTurn, isOver } = this;
    ui.handMine.show(player);
    ui.handHis.show(soulmate);
    // A card without a visual is face down. His points then get a plus sign, since the cards in
    // sight don't tell the whole sum.
    const isHidden = soulmate.some(({ visual }) => !visual);
    ui.mine.setData(
      PathUtil.getHeadImgUrl(PlayerProxy.re.getMyPersonalityId(avatar)),
      '我',
      pointsOf(player),
      isPlayersTurn,
    );
    const points = `${pointsOf(soulmate)}${isHidden ? '+' : ''}`;
    ui.his.setData(headOf(this.table.soulMateRefId), this.soulmateName, points, !isPlayersTurn && !isOver);
    ui.lbTurn.text = isOver ? '' : isPlayersTurn ? '轮到你了' : `${this.soulmateName}在看牌`;
  }

  private dare() {
    if (SoulmateProxy.re.games.canWinReward(this.table.soulMateRefId)) return this.choose(doubleReward);
    UIHelper.showTips('今天的彩头已经赢到手了，加倍也没有更多');
  }

  private choose(action: net.BlackJackActionType) {
    // A deep copy, because the table may change with the reply and his hand from before is still
    // needed for the first step of the reveal.
    const { soulmate: before } = structuredClone(this.table.blackJack);
    this.act(async () => {
      const reply = await SoulmateProxy.re.games.sendBlackJackAction(action);
      const { player, soulmate } = this.table.blackJack;
      // The player's new hand appears first, beside his old one, so that his cards don't give away
      // the result early.
      if (!this.isShut) this.drawHands(player, before);
      if (reply.playerNewPoker) await this.wait(CARD_MS);
      if (!this.isOver) return reply;
      // His hand grows card by card once the game is over. With four cards it is drawn with 2,
      // then 3, then 4, and there is a pause after each.
      for (let shown = DEALT; shown <= soulmate.length; shown++) {
        if (!this.isShut) this.drawHands(player, soulmate.slice(0, shown));
        await this.wait(CARD_MS);
      }
      return reply;
    });
  }
}
