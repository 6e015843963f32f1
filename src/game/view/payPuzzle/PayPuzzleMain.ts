/*
 * Runs the puzzle's view: it draws the board, tells what earns the next piece, and lets the main
 * button place a waiting piece or collect the prize. onInitUI() fills in what stays the same while
 * the view is open, draw() takes everything that changes from PayPuzzleProxy, and tap() asks the
 * proxy again what a click should do. isPlacing ties the last two together: draw() returns early
 * while a piece is being placed, and tap() calls it once that is over.
 */
import { CmdCode, net } from '@gen/net';
import { PayPuzzleMainUI } from '@gen/ui/payPuzzle/PayPuzzleMainUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { playMoment } from '@/game/view/draw/moment';
import type { GoalRef } from '@/game/view/dynamicActivity/activityRules';
import { SceneMediator } from '@/game/view/dynamicActivity/SceneMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { headOf } from '@/game/view/soulmate/item/SoulmateRowItem';
import { SoulmateDressTetryonDialog } from '@/game/view/soulmate/SoulmateDressTetryonDialog';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { PayPuzzleProxy } from './PayPuzzleProxy';
import { PIECES } from './puzzleRules';
import { puzzleOf } from './puzzles';

const { Achieved, Finished } = net.TaskState;
/** Where the main button stands: with the other one, and without. */
const [BESIDE, ALONE] = [258, 141];

/** A puzzle of nine pieces. Each day has one, and the cat keeps the last. */
export class PayPuzzleMain extends SceneMediator<PayPuzzleMainUI> {
  static readonly NAME = 'PayPuzzleMain';
  static readonly fnId = eOpenRefId.PayPuzzle;

  /** While a piece flies, the board is behind what the server knows. */
  private isPlacing = false;

  init() {
    const { info } = PayPuzzleProxy.re;
    // The picture follows from the start time, here as in onInitUI(), so atlas and board agree.
    // Without an activity only the common atlas is named.
    this._atlasNames = ['payPuzzle', ...(info ? [`payPuzzle${puzzleOf(info.startTime).picture}`] : [])];
    this.setViewComponent(new PayPuzzleMainUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.payPuzzle;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  private get puzzle() {
    return puzzleOf(this.activity!.startTime);
  }

  override onInitUI() {
    const { ui } = this;
    this.drawTop(eSystemType.payPuzzle);
    ui.board.setData(this.puzzle.picture);
    const [prize] = this.activity!.getRefs<GoalRef>('payPuzzlePrizeRef');
    const { itemRefId } = ItemUtils.design2itemList(prize!.reward)[0]!;
    const { soulmateRefId, name } = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(itemRefId)!;
    ui.imgMan.skin = headOf(soulmateRefId);
    // The row from the table names the garment, the proxy's prize what this player gets. If the
    // two items differ, the label says that the garment is already owned and names the other gift
    // with its count.
    const [gift] = ItemUtils.design2itemList(PayPuzzleProxy.re.prize!.ref.reward);
    ui.lbPrize.text =
      gift!.itemRefId === itemRefId
        ? `拼齐送${SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!.name}一件${name}`
        : `${name}他有了，拼齐送${gift!.itemName}×${gift!.count}`;
    bindView(ui.btnTry, SoulmateDressTetryonDialog, () => [soulmateRefId, itemRefId]);
    UIHelper.bindClick(ui.btnEarn, event =>
      GetWayMgr.it.pushMediatorOfId(PayPuzzleProxy.re.nextPiece.ref.way, undefined, event),
    );
    UIHelper.bindClick(ui.btnPlace, ({ target }) => this.tap(target));
  }

  override draw() {
    if (this.isPlacing || !this.activity) return;
    const { ui, puzzle } = this;
    const { piecesInAll: placed, waiting, nextPiece, isDue, isGoing } = PayPuzzleProxy.re;
    const { ref, done, isEarned } = nextPiece;
    const isWhole = placed === PIECES;
    // Waiting pieces count as earned: with 7 placed and 2 waiting there is nothing more to earn,
    // though the puzzle is not whole yet.
    const earnsMore = isGoing && !isEarned && placed + waiting < PIECES;
    ui.board.show(placed, waiting);
    ui.lbPuzzle.text = `${puzzle.name} ${placed}/${PIECES}`;
    ui.lbText.text = isWhole ? puzzle.done : puzzle.text;
    ui.lbEarned.text = ref.name;
    // Held at 1, so 12 of 10 fills the bar and no more, while the label still reads 12/10.
    ui.barEarned.value = Math.min(done / ref.count, 1);
    ui.barEarned.label = `${done}/${ref.count}`;
    ui.btnEarn.label = ref.action;
    ui.btnPlace.skin = isDue ? 'btn-green' : waiting ? 'btn-yellow' : 'btn-grey';
    ui.btnPlace.label = this.label;
    ui.lbNote.text = this.note;
    ui.btnEarn.visible = earnsMore;
    ui.btnPlace.x = earnsMore ? BESIDE : ALONE;
    RPMgr.setIcon(isDue || waiting > 0, ui.btnPlace);
  }

  /**
   * The first case that holds names the button: something due goes before all else, and a prize
   * already taken before a waiting piece.
   */
  private get label() {
    const { waiting, prize, isDue, isGoing, nextPiece } = PayPuzzleProxy.re;
    if (isDue) return prize?.state === Achieved ? '领走大奖' : Language.p200;
    if (prize?.state === Finished) return Language.p201;
    if (waiting) return '拼上这块';
    if (!isGoing) return Language.p181;
    if (nextPiece.ref.hint) return '等下一块';
    return this.goesOnTomorrow ? '明天再来' : '今天拼完了';
  }

  private get note() {
    const { piecesInAll, waiting, isGoing, nextPiece } = PayPuzzleProxy.re;
    const { ref, isEarned } = nextPiece;
    if (piecesInAll === PIECES) return '猫翻过身去了，别叫它';
    if (waiting) return '又来一块。转一转，别使劲按';
    if (!isGoing) return '收桌子了。缺的那几块，猫替你梦完';
    if (this.goesOnTomorrow) return ref.hint || '今天的拼完了。缺的那块，在明天口袋里';
    // Reached only while the activity runs, with no piece waiting and no tomorrow to it; isEarned
    // then tells whether one more piece can still be had.
    return isEarned ? '今晚收桌子。拼上的都算数，缺角也好看' : `今晚收桌子。${ref.name}满${ref.count}，还有一块`;
  }

  private async tap(target: UIComponent) {
    const { re } = PayPuzzleProxy;
    // placed is read before the request, so putDown() gets the count without the new piece: 4 when
    // the fifth is laid.
    const { isDue, waiting, placed, isGoing } = re;
    if (isDue) {
      BeMgr.it.bindCode(target, CmdCode.PayPuzzlePrize);
      return showReward((await re.sendPrize()).reward);
    }
    if (!isGoing) return UIHelper.showTips(Language.p181);
    if (!waiting) return UIHelper.showTips(placed === PIECES ? Language.p201 : re.nextPiece.ref.hint || Language.w197);
    BeMgr.it.bindCode(target, CmdCode.PayPuzzlePlace);
    this.isPlacing = true;
    try {
      const { reward } = await re.sendPlace();
      // The view may have been closed while the reply was on its way. The flight is then left out,
      // but the reward is still shown.
      if (this.isOpen) await playMoment(this.ui, this.ui.board.putDown(placed), () => {});
      showReward(reward);
    } finally {
      // This runs after a failed request too; otherwise draw() would go on returning early. The
      // flag must fall before draw() is called, or that call would do nothing.
      this.isPlacing = false;
      if (this.isOpen) this.draw();
    }
  }
}
