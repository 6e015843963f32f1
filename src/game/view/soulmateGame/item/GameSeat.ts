import { GameSeatUI } from '@gen/ui/soulmateGame/item/GameSeatUI';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { SoulmateUtil } from '@/game/view/soulmate/SoulmateUtil';
import { speak } from '@/game/view/talent/liveliness';
import { Stage } from '@/qj/engine';

/** Where his place has the bubble. */
const SPEECH = 244;
const BELOW_TITLE = 130;
/** From the table's picture to its edge. */
const EDGE = 40;

export interface Table {
  picture: string;
  /** It begins so far above the stage's lower end. */
  height: number;
  /** What of his place lies above its edge. */
  seen: number;
}

/** A soulmate behind the table; whatever is played lies before him. */
export class GameSeat extends GameSeatUI {
  private soulmateRefId = 0;
  private table: Table = { picture: '', height: 0, seen: 0 };

  constructor() {
    super();
    this.imgBubble.scale.x = -1;
    this.imgBubble.x = this.boxSpeech.width;
    this.boxSpeech.visible = false;
  }

  sitDown(soulmateRefId: number, table: Table) {
    this.soulmateRefId = soulmateRefId;
    this.table = table;
    this.boxPlace.show(soulmateRefId, SoulmateProxy.re.getInfo(soulmateRefId)!.clothingRefId);
    this.imgTable.skin = table.picture;
    this.fit();
  }

  override stageResized() {
    super.stageResized();
    this.fit();
  }

  private fit() {
    const { height, seen } = this.table;
    const scale = this.boxPlace.scale.y;
    this.imgTable.y = Stage.it.height - height;
    this.boxPlace.y = Math.min(0, this.imgTable.y + EDGE - seen * scale);
    this.boxSpeech.y = Math.max(this.boxPlace.y + SPEECH * scale, BELOW_TITLE);
  }

  say(occasion: string) {
    this.boxSpeech.visible = true;
    speak(this.boxSpeech, this.lbSpeech, SoulmateUtil.getWord(this.soulmateRefId, occasion));
  }

  feel(mood: string) {
    this.boxPlace.man.feel(mood);
  }
}
