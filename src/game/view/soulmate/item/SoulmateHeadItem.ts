/*
 * Draws the card of one soulmate, befriended or still a silhouette, and fits it to the height of
 * the stage. The size is set in the constructor and at each resize, while setData touches
 * pictures, texts and marks, so neither waits for the other.
 */
import { SoulmateHeadItemUI } from '@gen/ui/soulmate/item/SoulmateHeadItemUI';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { MainlineProxy } from '@/game/view/mainline/MainlineProxy';
import { Stage } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { SoulmateProxy, type SoulmateVO } from '../SoulmateProxy';
import { RPSoulmatePath } from '../soulmateCtrl';
import { SoulmateFigure } from './SoulmateFigure';

/** Of whom one only knows that he is there. */
const SILHOUETTE = '#5A3A6E';

/** What stands above, between and below the two rows of cards. */
const AROUND = 582;
const MOST = 480;

const placeOf = (refId: number) => `ui/soulmate/card/${refId}.png`;

/**
 * Before he is befriended there is no info, and the first clothes listed for him give the
 * silhouette its shape.
 */
const manOf = ({ ref: { refId }, info }: SoulmateVO) =>
  SoulmateFigure.halfOf(info?.clothingRefId ?? SoulmateClothingRefMgr.it.getClothesOf(refId)[0]!.refId);

/** One of the four before his place. */
export class SoulmateHeadItem extends SoulmateHeadItemUI {
  constructor() {
    super();
    this.fit();
  }

  override stageResized() {
    super.stageResized();
    this.fit();
  }

  /** On a tall phone one sees more of him. */
  private fit() {
    // The ratio is taken against the present height, so a second call on the same stage yields 1.
    // With 1334 free the card gets (1334 - 582) / 2 = 376; with 1800 it would be 609, which is cut
    // to 480.
    const growth = Math.min((Stage.it.height - Stage.it.topHeight - AROUND) / 2, MOST) / this.height;
    this.height *= growth;
    this.imgMan.width *= growth;
    this.imgMan.height *= growth;
  }

  setData(soulmate: SoulmateVO) {
    const { ref, info } = soulmate;
    const { refId, name, title, debut, chapter } = ref;
    // With a debut of 3, his name appears from chapter 4 on, even without info.
    const isKnown = !!info || MainlineProxy.re.chapterId > debut;
    this.imgPlace.skin = placeOf(refId);
    this.imgMan.skin = manOf(soulmate);
    this.imgMan.color = info ? '' : SILHOUETTE;
    this.imgPlace.color = info ? '' : '#B9A6CC';
    this.lbName.text = isKnown ? name : '？？？';
    this.lbTitle.text = info ? title : `主线第${chapter}章成为知己`;
    this.boxLevel.visible = !!info;
    this.imgLock.visible = !info;
    this.imgFavorite.visible = SoulmateProxy.re.favoriteRefId === refId;
    if (info) this.lbLevel.text = `${info.intimacy!.level}`;
    RPMgr.setNode(this, RPSoulmatePath.one(refId));
  }
}
