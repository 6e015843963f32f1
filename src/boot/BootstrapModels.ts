import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { PlayerProxy } from '@/data/PlayerProxy';
import { ADGodBlessProxy } from '@/game/view/ad/ADGodBlessProxy';
import { ADProxy } from '@/game/view/ad/ADProxy';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { CdkProxy } from '@/game/view/cdk/CdkProxy';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { RemoteProxy } from '@/game/view/common/RemoteProxy';
import { FuncForeshowProxy } from '@/game/view/funcForeshow/FuncForeshowProxy';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { IndustryProxy } from '@/game/view/industry/IndustryProxy';
import { BagProxy } from '@/game/view/item/BagProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';
import { ManorProxy } from '@/game/view/manor/ManorProxy';
import { NoticeProxy } from '@/game/view/notice/NoticeProxy';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { RPProxy } from '@/game/view/redPoint/RPProxy';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { VipProxy } from '@/game/view/vip/VipProxy';
import { WxShareProxy } from '@/game/view/wxShare/WxShareProxy';
import { ErrorCodeProxy } from '@/net/ErrorCodeProxy';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { BaseBootstrapModels } from '@/qj/facade/bootstrap';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';

/**
 * The game's models. Their order is fixed, since a proxy may use earlier ones when it registers and the daily resets
 * follow it: a new one goes to its place in the list of BootstrapModels.test.ts.
 */
export class BootstrapModels extends BaseBootstrapModels {
  iProxyCtorList(): ProxyClass[] {
    return [
      ItemProxy,
      BagProxy,
      TalentProxy,
      BuildingProxy,
      VipProxy,
      TaskProxy,
      FuncOpenProxy,
      PlayerProxy,
      GuideNewProxy,
      ShopProxy,
      RankProxy,
      ManorProxy,
      ExpireTimerProxy,
      RPProxy,
      NoticeProxy,
      ErrorCodeProxy,
      ADProxy,
      PlayerAppendInfoProxy,
      IndustryProxy,
      WxShareProxy,
      ADGodBlessProxy,
      FuncForeshowProxy,
      MainCityRollingProxy,
      CdkProxy,
      RemoteProxy,
    ];
  }
}
