import { IndustryGiveFlowerUI } from '@gen/ui/industry/IndustryGiveFlowerUI';
import { Language } from '@/data/Language';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { IndustryProxy } from './IndustryProxy';

/** The flower baskets between the player and others. */
export class IndustryGiveFlower extends BaseMediator<IndustryGiveFlowerUI> {
  static readonly NAME = 'IndustryGiveFlower';

  init() {
    this.toDialog();
    this.setViewComponent(new IndustryGiveFlowerUI());
  }

  override async onInitUI() {
    const { record, flowers } = await IndustryProxy.re.sendIndustryFlowerRecord();
    if (this.isShut) return;
    const { list, lbEmpty, lbToday } = this.ui;
    list.array = record;
    lbEmpty.text = record.length ? '' : Language.w69;
    lbToday.text = `我的店铺今日收到花篮 ${flowers.reduce((sum, count) => sum + count, 0)} 个`;
  }
}
