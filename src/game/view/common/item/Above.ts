import { Image, Stage } from '@/qj/engine';

const PICTURE = { width: 750, height: 420 };
/** Scenes are drawn for stages of this height, with room for the title. */
const SCENE = 1334;
const TITLE = 110;

/**
 * What there is to see above a scene on tall phones: a picture of `ui/above/`. It lies in the scene, behind its people,
 * and comes down into the room that the title needs on other phones.
 */
export class Above extends Image {
  constructor() {
    super();
    Object.assign(this, PICTURE, { mouseEnabled: false });
    this.fit();
  }

  override stageResized() {
    super.stageResized();
    this.fit();
  }

  private fit() {
    const room = Stage.it.height - SCENE;
    this.visible = room > 0;
    this.y = Math.min(room, TITLE) - PICTURE.height;
  }
}
