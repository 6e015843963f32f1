/*
 * Draws one player of a ranking, both in the list and as the player's own row below it. `setData`
 * fills the whole cell from a `RankDataVO`, and the helpers above it choose the texts by ranking
 * type. The cell keeps its latest row because the tap on the head is bound once, in the
 * constructor, and has to find whoever is shown at that moment.
 */
import { net } from '@gen/net';
import { RankItemUI } from '@gen/ui/rank/RankItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ArenaRankRefMgr } from '@/data/ref/ArenaRankRefMgr';
import { BuildingStarLevelRefMgr } from '@/data/ref/BuildingStarLevelRefMgr';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { MEDALS } from './medals';
import type { RankDataVO } from './RankDataVO';

/**
 * The last place in the arena that counts as listed: 2000 still shows its number, 2001 shows the
 * unlisted sign. Other rankings have no such limit here.
 */
const ARENA_PLACES = 2000;

/** The division in the arena, and the place there. */
function arenaText(place: number) {
  // A place outside the divisions yields no layer and gets the fixed text instead.
  const layer = ArenaRankRefMgr.it.layerNumber(place);
  return layer ? `${layer.ref.buildingName}-${layer.layer}${Language.p219}` : Language.zz94;
}

/** How far somebody has come: on the stage, or in the city. */
function titleOf(row: RankDataVO) {
  // In the popularity ranking the score is itself the star level, so it serves as the key for the
  // title. Elsewhere the title comes from the player's identity, and a missing entry leaves it
  // empty.
  const ref =
    row.getType() === net.CmdRankType.popularity
      ? BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(row.getPopularityLevel())
      : PlayerIdentityRefMgr.it.getPlayerIdentityRefById(row.getIdentityRefId());
  return ref?.name ?? '';
}

function scoreText(row: RankDataVO, caption: string) {
  const score = MathUtil.brief(row.getValue());
  // The arena ignores both score and caption, since its text is worked out from the place alone.
  if (row.getType() === net.CmdRankType.arena) return arenaText(row.getRank());
  if (row.getType() === net.CmdRankType.makeMoney) return `${score}/${Language.p159}`;
  return caption ? `${caption}:${score}` : score;
}

/** A player in a ranking list. */
export class RankItem extends RankItemUI {
  private row?: RankDataVO;

  constructor() {
    super();
    UIHelper.bindClick(this.viewHead, ({ target }) => {
      // The handler exists before the first `setData`, so a tap may come while there is no row.
      if (!this.row) return;
      BeMgr.it.bindView('OtherPlayerDescDialog', BeTransVO.create(target));
      FriendUtil.showPlayerDetail(this.row.getPlayerId(), this.row.getServerId());
    });
  }

  /** The caption stands before the score. */
  setData(row: RankDataVO, caption = '', showServer = false) {
    this.row = row;
    const place = row.getRank();
    // Place 1 takes index 0. Places 0 and -1 look up -1 and -2, and place 4 looks up 3; all of
    // these give undefined, hence no medal.
    const medal = MEDALS[place - 1];
    const isListed = place > 0 && !(row.getType() === net.CmdRankType.arena && place > ARENA_PLACES);
    this.imgRank.visible = !!medal;
    if (medal) this.imgRank.skin = medal;
    // Medal, number and unlisted sign exclude one another: place 2 shows a medal, place 4 the text
    // "4", place 0 only the sign.
    this.lblRank.text = medal || !isListed ? '' : String(place);
    this.imgWeiShangBang.visible = !isListed;
    this.imgRankBg.skin = row.getPlayerId() === GlobalData.player.playerId ? 'card-hot' : 'card';
    this.viewHead.setDataById(row.getAvatarRefId(), row.getAvatarFrameRefId());
    this.viewHead.setVip(row.getVipLevel());
    this.lblName.text = row.getNickname();
    this.lblBusiness.text = titleOf(row);
    this.lblScore.text = scoreText(row, caption);
    this.lblServer.text = showServer ? row.getServerName() : '';
  }
}
