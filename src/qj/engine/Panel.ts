/*
 * Passes children on to the inner `content` box, which the scroller moves, so that callers fill
 * the panel like a plain container.
 */
import type { ContainerChild } from './pixi';
import { ScrollBox } from './ScrollBox';
import type { UIComponent } from './UIComponent';

/** Scrolls whatever is put into it. */
export class Panel extends ScrollBox {
  get contentSize() {
    return this.horizontal ? this.content.width : this.content.height;
  }

  protected override resized() {
    super.resized();
    // A larger window scrolls less far: with 1000 of content and no end room, growing from 400 to
    // 700 brings position 600 back to 300.
    this.settle();
  }

  override addChild<U extends ContainerChild[]>(...children: U): U[0] {
    return this.content.addChild(...children);
  }

  override addChildAt<U extends ContainerChild>(child: U, index: number): U {
    return this.content.addChildAt(child, index);
  }

  override removeChildren(from?: number, to?: number): ContainerChild[] {
    return this.content.removeChildren(from, to);
  }

  override getChildByName<T extends UIComponent = UIComponent>(name: string) {
    return this.content.getChildByName<T>(name);
  }
}
