import { CmdCode } from '@gen/net';
import type { DesignWorkshopRef } from '@gen/refs';
import { GlobalData } from '@/data/GlobalData';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { pieceCost, tailorOf } from './workshopRules';

/** The workshop where suits are made, piece by piece. */
export class DesignWorkshopProxy extends BaseProxy {
  static readonly NAME = 'DesignWorkshopProxy';
  static get re() {
    return proxy(DesignWorkshopProxy);
  }

  /** Nobody while no partner is a tailor. */
  get tailor() {
    return tailorOf(TalentProxy.re.talentInfoVOs);
  }

  get savedText() {
    const { tailor } = this;
    if (!tailor) return '请位裁缝伙伴来，更省料';
    return tailor.saved ? `裁缝伙伴帮忙，省料${tailor.saved}%` : '裁缝伙伴升了星，更省料';
  }

  /** What a piece of the suit costs with the tailor's help. */
  getCost(design: DesignWorkshopRef) {
    return pieceCost(design, this.tailor?.saved);
  }

  getMissing({ refId }: Pick<DesignWorkshopRef, 'refId'>) {
    return ClothingSuitRefMgr.it.getPieces({ refId }).filter(piece => !ItemProxy.re.hasItem(piece));
  }

  isUnlocked({ level }: DesignWorkshopRef) {
    return GlobalData.player.level >= level;
  }

  /** A piece is missing, and there is all that it takes. */
  canMake(design: DesignWorkshopRef) {
    return (
      this.isUnlocked(design) && this.getMissing(design).length > 0 && ItemUtils.isCostEnough(this.getCost(design))
    );
  }

  sendMake(clothingRefId: number) {
    return NetClient.it.askOnce(CmdCode.DesignWorkshopMake, { clothingRefId });
  }
}
