/*
 * Lists by name those who plundered one workshop and adds a short tale about the last of them. The
 * workshop comes as an argument, but its names are looked up in SuperFactoryProxy at each draw, so
 * later plunders show as well.
 */
import { CmdCode, type net } from '@gen/net';
import { SuperFactoryPlunderInfoDialogUI } from '@gen/ui/superFactory/SuperFactoryPlunderInfoDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { SuperFactoryWordRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { lossPercent } from './factoryRules';
import { SuperFactoryProxy } from './SuperFactoryProxy';

type Robbed = Pick<net.CmdSuperFactoryInfo, 'refId' | 'plunderName'>;

/** Who has plundered a workshop, and how much each of them took. */
export class SuperFactoryPlunderInfoDialog extends BaseMediator<SuperFactoryPlunderInfoDialogUI, [shop: Robbed]> {
  static readonly NAME = 'SuperFactoryPlunderInfoDialog';
  static readonly fnId = eOpenRefId.supper;

  init() {
    this.toDialog();
    this.setViewComponent(new SuperFactoryPlunderInfoDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SuperFactoryInfo];
  }

  override draw() {
    const { html1, lbTale } = this.ui;
    const [shop] = this.getArgs();
    // The argument serves when the proxy has no workshop with this refId.
    const { plunderName } = SuperFactoryProxy.re.getWorkshop(shop.refId) ?? shop;
    html1.innerHTML = lossLines(plunderName);
    const tales = SuperFactoryWordRefMgr.it.getTexts('robbed');
    const last = plunderName.at(-1) ?? '';
    // The length of the name picks the tale, so redrawing does not change it: a name of length 7
    // with three tales gives 7 % 3 = 1, the second. Without a name the text is empty.
    lbTale.text = last && tales[last.length % tales.length]!.replace('{name}', last);
  }
}

/** Each names the same share: that of one plunder. */
function lossLines(names: readonly string[]) {
  const { p742, p743 } = Language;
  // Whole per cent, rounded down: a constant of 550 would read as 5%.
  const loss = `<span style="color:#ef5555">${lossPercent()}%</span>`;
  return names
    .map((name, i) => `${i + 1}.<span style="color:#65c684">${name}</span>${p742}${loss}${p743}!<br>`)
    .join('');
}
