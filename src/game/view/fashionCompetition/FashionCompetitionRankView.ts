/*
 * Shows three rankings in one list, one per tab. The entries getter brings their sources into one
 * shape: the current season comes from RankProxy, the other two from the history in
 * FashionCompetitionProxy. askServer requests both without waiting, so until the history arrives
 * its tabs are simply empty.
 */
import { CmdCode, net } from '@gen/net';
import { FashionCompetitionRankViewUI } from '@gen/ui/fashionCompetition/FashionCompetitionRankViewUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FashionCompetitionProxy } from './FashionCompetitionProxy';
import { season } from './seasons';

const { fashionCompetition } = net.CmdRankType;

/**
 * The values are tab indexes and also pick the text from NOBODY, so their order must match both
 * that array and the labels added in onInitUI.
 */
enum Period {
  current,
  previous,
  earlier,
}

const NOBODY = [Language.fc23, Language.fc22, Language.fc21];

/** The outfits of this season and of the last one by their likes, and who won the seasons before. */
export class FashionCompetitionRankView extends BaseMediator<FashionCompetitionRankViewUI> {
  static readonly NAME = 'FashionCompetitionRankView';
  static readonly fnId = eOpenRefId.FashionCompetition;

  init() {
    this.setViewComponent(new FashionCompetitionRankViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo, CmdCode.FashionCompetitionHistory];
  }

  override onInitUI() {
    const { ui } = this;
    for (const label of [Language.fc17, Language.fc18, Language.fc19]) ui.tab.addItem(label);
    // Set before the handler is attached, so this first choice does not run it. The handler
    // scrolls to the top because the tabs share one list.
    ui.tab.selectedIndex = Period.current;
    ui.tab.onSelect = () => {
      ui.list.scrollPosition = 0;
      this.draw();
    };
  }

  override askServer() {
    RankProxy.re.send2203(fashionCompetition);
    FashionCompetitionProxy.re.sendHistory();
  }

  private get entries(): net.ICmdFashionEntry[] {
    const { history } = FashionCompetitionProxy.re;
    if (this.ui.tab.selectedIndex === Period.previous) return history?.previous ?? [];
    if (this.ui.tab.selectedIndex === Period.earlier) return history?.champions ?? [];
    // Rank rows are rewritten as entries so that draw can treat the tabs alike. They carry no
    // season, which draw reads on the earlier tab alone.
    return RankProxy.re.getRanks(fashionCompetition).map(row => ({
      playerId: row.getPlayerId(),
      playerName: row.getNickname(),
      likes: row.getValue(),
      look: { clothingRefId: row.getExtraInfo().look as number[] },
    }));
  }

  override draw() {
    const { list, boxEmpty, lbMine, lbLikes, tab } = this.ui;
    const { entries } = this;
    const period: Period = tab.selectedIndex;
    // Put in place before the array, so that cells are drawn with the period of this call and not
    // of the tab shown before.
    list.renderHandler = (cell, index, entry) =>
      cell.setData(entry, index + 1, period === Period.earlier ? season(entry.season!).theme.name : '');
    list.array = entries;
    boxEmpty.visible = !entries.length;
    boxEmpty.lbEmpty.text = NOBODY[period]!;
    boxEmpty.lbEmptyHint.text = '穿好看点，榜上就有你';
    // The result is -1 for a player who is not listed, and index 0 is shown as place 1. On the
    // earlier tab a position stands for a season won and not for a rank, so the text there names
    // no number.
    const place = entries.findIndex(({ playerId }) => playerId === GlobalData.player.playerId);
    lbMine.text = place < 0 ? '我还没有上榜' : period === Period.earlier ? '我也夺过冠' : `我的名次：第${place + 1}名`;
    lbLikes.text = place < 0 ? '' : `${Language.fc02} ${entries[place]!.likes}`;
  }
}
