/*
 * Shows a town in a dialog, with its texts and a list of its points. The argument is the town's
 * id; `draw` looks up the town and its points by it each time, and the list cells get only the
 * rows of the points.
 */
import { CmdCode } from '@gen/net';
import { InvestCityDetailsUI } from '@gen/ui/invest/InvestCityDetailsUI';
import { InvestCityRefMgr, InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** A town: what it lives from, and who works at its points. */
export class InvestCityDetails extends BaseMediator<InvestCityDetailsUI, number> {
  static readonly NAME = 'InvestCityDetails';

  init() {
    this.toDialog();
    this.setViewComponent(new InvestCityDetailsUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestInfo, CmdCode.InvestPointBc, CmdCode.InvestStation, CmdCode.InvestClear, CmdCode.InvestEnd];
  }

  override draw() {
    const { refId, name, text, hello } = InvestCityRefMgr.it.getRef(this.getArgs())!;
    this.setTitle(name);
    this.ui.lbText.text = text;
    this.ui.lbHello.text = hello;
    this.ui.list.array = InvestPointRefMgr.it.getRefsOfCity(refId);
  }
}
