/*
 * Shows the gear that one vehicle wears, the loose pieces in the stable and the details of one
 * chosen piece. `chosenId` links the three: a click in either list sets it and redraws, and the
 * buttons act on the piece it names. Requests go through the stable, whose replies change the
 * pieces, and the codes watched here cover those changes. draw then has to settle on a valid
 * choice, since the chosen piece may have been used up or split.
 */
import { CmdCode, type net } from '@gen/net';
import { VehicleEquipViewUI } from '@gen/ui/vehicle/VehicleEquipViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { fitDialog } from '@/game/view/common/fitDialog';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { PetUtil } from '@/game/view/pet/PetUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Label, UIComponent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { feedFor, gearAttrs, gearRefOf, pieceOfKind, TOP_GEAR } from './gearRules';
import type { VehicleGearItem } from './item/VehicleGearItem';
import { VehicleProxy } from './VehicleProxy';

const NAMES = Language.VehicleEquipTypeName;

/** The gear of a vehicle's horses, and the pieces that hang in the stable. */
export class VehicleEquipView extends BaseMediator<VehicleEquipViewUI, number> {
  static readonly NAME = 'VehicleEquipView';
  static readonly fnId = eOpenRefId.EquipPlayer;

  /**
   * No piece is chosen at 0; draw puts the id of the piece it settles on here.
   */
  private chosenId = 0;

  init() {
    this.toDialog();
    this.setViewComponent(new VehicleEquipViewUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.VehicleEquipmentCreateBc,
      CmdCode.VehicleEquipmentLevelUp,
      CmdCode.VehicleEquipmentReset,
      CmdCode.VehicleEquipmentSplit,
      CmdCode.VehicleEquipmentPutOnOrTakeOff,
    ];
  }

  private get pieces() {
    const order = (piece: net.VehicleEquipment) => gearRefOf(piece).order;
    // Only loose pieces are listed, the higher order first, then the higher level, then the lower
    // ref id. Of two pieces of equal order, one at level 3 comes before one at level 1. The filter
    // yields a new array, so sorting leaves the stable alone.
    return VehicleProxy.re.stable.all
      .filter(piece => !piece.vehicleUniqueId)
      .sort((a, b) => order(b) - order(a) || b.level - a.level || a.vehicleEquipmentRefId - b.vehicleEquipmentRefId);
  }

  private get worn() {
    return VehicleProxy.re.stable.wornBy(this.getArgs());
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = VehicleProxy;
    const choose = (piece?: net.VehicleEquipment) => {
      // A click on an empty place for gear changes nothing and keeps the present choice.
      if (!piece) return;
      this.chosenId = piece.vehicleEquipmentUniqueId;
      this.draw();
    };
    ui.listWorn.renderHandler = (cell: UIComponent, index, name: string) => {
      // Kinds are numbered from 1 and cells from 0. Without a piece of that kind the cell still
      // shows its name, and its undefined id can't match chosenId.
      const piece = pieceOfKind(this.worn, index + 1);
      cell.find<VehicleGearItem>('gear')!.show(piece, piece?.vehicleEquipmentUniqueId === this.chosenId);
      cell.find<Label>('lbName')!.text = name;
    };
    ui.listWorn.onSelect = index => choose(pieceOfKind(this.worn, index + 1));
    ui.list.renderHandler = (cell, _, piece: net.VehicleEquipment) =>
      cell.show(piece, piece.vehicleEquipmentUniqueId === this.chosenId);
    ui.list.onSelect = (_, piece: net.VehicleEquipment) => choose(piece);
    const act = (button: UIComponent, code: CmdCode, go: (piece: net.VehicleEquipment) => unknown) =>
      UIHelper.bindClick(button, ({ target }) => {
        BeMgr.it.bindCode(target, code);
        // The piece is looked up at the click, so one binding serves whichever piece is chosen and
        // sees its latest state. The `!` relies on draw having set chosenId to a piece in the
        // stable.
        go(re.stable.get(this.chosenId)!);
      });
    // The same button puts on and takes off: a worn piece is sent with vehicle 0, a loose one with
    // the vehicle of this view.
    act(ui.btnWear, CmdCode.VehicleEquipmentPutOnOrTakeOff, ({ vehicleEquipmentUniqueId, vehicleUniqueId }) =>
      re.stable.sendWear([vehicleEquipmentUniqueId], vehicleUniqueId ? 0 : this.getArgs()),
    );
    act(ui.btnGrow, CmdCode.VehicleEquipmentLevelUp, piece => this.grow(piece));
    act(ui.btnReset, CmdCode.VehicleEquipmentReset, async ({ vehicleEquipmentUniqueId }) =>
      showReward((await re.stable.sendReset(vehicleEquipmentUniqueId)).reward),
    );
    // Splitting can't be undone, so the request waits for the player's consent, and the reward is
    // shown once the reply is there.
    act(ui.btnSplit, CmdCode.VehicleEquipmentSplit, ({ vehicleEquipmentUniqueId }) =>
      UIHelper.showConfirmView('拆成改装零件，就装不回去了，要拆吗？', async () =>
        showReward((await re.stable.sendSplit([vehicleEquipmentUniqueId])).reward),
      ),
    );
  }

  override draw() {
    const { ui, pieces, worn } = this;
    ui.listWorn.array = NAMES;
    ui.list.array = pieces;
    ui.boxEmpty.visible = !pieces.length;
    fitDialog(ui, ui.list);
    // The choice is kept if the piece still exists, worn or loose. Otherwise the first worn piece
    // is taken, then the first loose one. If piece 7 was split and the vehicle wears piece 3, the
    // choice falls on 3.
    const piece =
      [...worn, ...pieces].find(one => one.vehicleEquipmentUniqueId === this.chosenId) ?? worn[0] ?? pieces[0];
    ui.boxPiece.visible = !!piece;
    if (!piece) return;
    this.chosenId = piece.vehicleEquipmentUniqueId;
    // The lists got their arrays before the choice was settled, so their cells are drawn again to
    // move the mark to the right piece.
    ui.listWorn.refresh();
    ui.list.refresh();
    this.drawPiece(piece);
  }

  private drawPiece(piece: net.VehicleEquipment) {
    const { ui } = this;
    const { name, order, desc } = gearRefOf(piece);
    // Only attributes that aren't empty are passed on to the filter, whose result is joined into
    // one line.
    const attrs = PetUtil.filterAttrMax(gearAttrs(piece).getNotEmptyAttributions());
    ui.lbName.text = piece.level ? `${name} +${piece.level}` : name;
    ui.lbName.color = GameUtil.getOrderColor(order);
    ui.lbAttr.text = attrs
      .map(({ attrRefId, attrNum }) => `${PetUtil.getPetAttrChineseName(attrRefId)}+${MathUtil.brief(attrNum)}`)
      .join('  ');
    ui.lbDesc.text = desc;
    ui.btnReset.visible = piece.level > 0;
    // Resetting and splitting exclude each other: a raised piece must be reset before it can be
    // split, and a worn one must come off first.
    ui.btnSplit.visible = !piece.level && !piece.vehicleUniqueId;
    ui.btnWear.label = piece.vehicleUniqueId ? '卸下' : Language.p803;
    // The button turns grey at the top level or when no piece can be fed, yet it stays clickable
    // so that grow can tell the reason.
    ui.btnGrow.skin = piece.level < TOP_GEAR && feedFor(piece, VehicleProxy.re.stable.all) ? 'btn-green' : 'btn-grey';
  }

  /** It takes another piece, which is named first. */
  private grow(piece: net.VehicleEquipment) {
    if (piece.level >= TOP_GEAR) return UIHelper.showTips('马具已满级');
    // Looked up afresh at the click. The piece found only supplies the name for the question: the
    // request carries the id of the piece to be raised, and the reply tells the stable which
    // pieces were used up.
    const feed = feedFor(piece, VehicleProxy.re.stable.all);
    if (!feed) return UIHelper.showTips('还差一件同品质的闲置马具');
    UIHelper.showConfirmView(`用一件${gearRefOf(feed).name}来强化它吗？重置时会退回`, () =>
      VehicleProxy.re.stable.sendLevelUp(piece.vehicleEquipmentUniqueId),
    );
  }
}
