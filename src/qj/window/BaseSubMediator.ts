import type { ClickEvent, View } from '@/qj/engine';
import { BaseMediator } from './BaseMediator';
import type { BaseTabMediator } from './BaseTabMediator';

/** A page of a tab container. `_args` are what the container's `getSubArgs` gives. */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class BaseSubMediator<UI extends View = View, Args = any> extends BaseMediator<UI, Args> {
  container!: BaseTabMediator;

  /** The page's tab was selected, for the first time or again. */
  byTabChanged() {}

  override onBtnClose(event?: ClickEvent) {
    this.container.onBtnClose(event);
  }

  override destroy() {
    this.container.destroy();
  }
}
