/*
 * Narrows the suit list to suits that have an entry in `DressProxy`, and switches the inherited
 * screen to training.
 */
import { DressProxy } from './DressProxy';
import { DressSuitListView } from './DressSuitListView';

/**
 * Shared by all three filters, so a suit without an entry appears under none.
 */
const trained = { fits: ({ refId }: { refId: number }) => !!DressProxy.re.getSuitInfo(refId) };

/** The complete suits, which can be trained. */
export class DressSuitUpgradeListView extends DressSuitListView {
  static override readonly NAME = 'DressSuitUpgradeListView';

  protected override readonly forTraining = true;
  protected override filters = [
    { name: '全部', ...trained },
    { name: '女装', fits: suit => trained.fits(suit) && !suit.male },
    { name: '男装', fits: suit => trained.fits(suit) && !!suit.male },
  ] as DressSuitListView['filters'];

  override onInitUI() {
    super.onInitUI();
    this.ui.titleName.text = '套装培养';
  }
}
