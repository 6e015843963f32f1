/*
 * Shows a ranking's name on its tab, hangs its badge on the path that `rankCtrl` toggles, and
 * marks the selected tab by picture and colour.
 */
import type { RankRef } from '@gen/refs';
import { RankTabUI } from '@gen/ui/rank/RankTabUI';
import { eRankType } from '@/data/constants';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { rankPath } from './rankCtrl';

/** A ranking list to choose. */
export class RankTab extends RankTabUI {
  setData({ name, refId, type }: Pick<RankRef, 'name' | 'refId'> & { type?: number }, crossServer = false) {
    this.lbl.text = name;
    const path = rankPath(crossServer, refId);
    RPMgr.removeNode(path, false);
    // Other types get no node, in line with the own-city badges, which are computed for
    // `eRankType.None` only.
    if (type === eRankType.None) RPMgr.setNode(this, path);
  }

  set isSelect(selected: boolean) {
    this.imgSelect.visible = selected;
    this.lbl.color = selected ? '#FFFFFF' : '#7A4426';
  }
}
