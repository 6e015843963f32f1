/*
 * Shows a titled look on a model, with the pieces listed beside it; choosing one opens its
 * details. Both title and look come in with the arguments.
 */
import { DressShareViewUI } from '@gen/ui/dress/DressShareViewUI';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressHelper } from './DressHelper';
import { DressUtil } from './DressUtil';

type Args = [title: string, look: readonly number[]];

/** An outfit that somebody has shown, and what it is made of. */
export class DressShareView extends BaseMediator<DressShareViewUI, Args> {
  static readonly NAME = 'DressShareView';

  init() {
    this.toDialog();
    this.setViewComponent(new DressShareViewUI());
  }

  override onInitUI() {
    const { lbTitle, boxModel, list } = this.ui;
    const [title, look] = this.getArgs();
    lbTitle.text = title;
    DressHelper.putModelWithClothes(boxModel, look);
    list.onSelect = (_, { refId }) => DressUtil.openDressDetailView(refId);
    // An id without a clothing entry becomes an empty array, which `flatMap` drops, so the list
    // holds real pieces only.
    list.array = look.flatMap(refId => ClothingRefMgr.it.getClothingRefById(refId) ?? []);
  }
}
