// 知己

import { CmdCode, type net } from '@gen/net';
import { eGetWayType as Way } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openOver, openView } from '@/game/view/common/openView';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { EventCenter } from '@/qj/facade/EventCenter';
import { SoulmateProxy } from './SoulmateProxy';
import { newsKey } from './soulmateRules';

/**
 * The dialog is imported when the route is taken, so registering it does not load it.
 */
const all = () => openView(async () => (await import('./SoulmateDialog')).SoulmateDialog);

/** To one of them, or to all while he is none yet. */
const one = (soulmateRefId: number) =>
  SoulmateProxy.re.getInfo(soulmateRefId)
    ? openView(async () => (await import('./SoulmatePlayerMainDialog')).SoulmatePlayerMainDialog, soulmateRefId)
    : all();

GetWayMgr.it.register(Way.Yuan_You_Tian_Ding, all);
GetWayMgr.it.register(Way.FENG_YA_GE, all);
// The favourite comes first, then the first friend; 0 stands for nobody and leads to the dialog of
// all.
GetWayMgr.it.register(Way.Song_Li, () =>
  one(SoulmateProxy.re.favoriteRefId || SoulmateProxy.re.friends[0]?.soulmateRefId || 0),
);
// The index starts at 0 and the ids at 1, so SOUL_MATE_GIFT3 leads to soulmate 3.
for (const [i, way] of [Way.SOUL_MATE_GIFT1, Way.SOUL_MATE_GIFT2, Way.SOUL_MATE_GIFT3, Way.SOUL_MATE_GIFT4].entries()) {
  GetWayMgr.it.register(way, () => one(i + 1));
}

const loadNews = async () => (await import('./SoulmateUnlockDialog')).SoulmateUnlockDialog;

/**
 * Friends whose saved flag under newsKey is true; one without an entry counts as seen.
 */
const unseen = () =>
  SoulmateProxy.re.friends
    .map(({ soulmateRefId }) => soulmateRefId)
    .filter(refId => PlayerAppendInfoProxy.re.getJson(newsKey(refId), false));

/** He is announced where the story has brought him close; whoever leaves before is told when he comes again. */
EventCenter.ED.on(CmdCode.SoulmateUnlockBc, null, ({ soulmate }: net.CmdSoulmateUnlockBC) =>
  openOver('MainlineChapterView', loadNews, [soulmate!.soulmateRefId]),
);
// Catches up at login on what the message above could not show in time.
OffLineUtils.join(eLoginPopup.soulmate, {
  isDue: () => unseen().length > 0,
  load: loadNews,
  // A getter, so the list is made when the popup asks for it and not at registration, when friends
  // may not be there yet.
  get args() {
    return unseen();
  },
});
