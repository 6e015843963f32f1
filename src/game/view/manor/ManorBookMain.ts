/*
 * Holds the three pages of the furniture book as tabs and hangs red points on two of them, for
 * rewards and for suits. The base class runs the tabs from the list of page classes.
 */
import { ManorBookMainUI } from '@gen/ui/manor/ManorBookMainUI';
import { eOpenRefId } from '@/data/constants';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { RPManorPath } from './manorCtrl';
import { SubCollect } from './sub/SubCollect';
import { SubItem } from './sub/SubItem';
import { SubSuit } from './sub/SubSuit';

/**
 * The place of SubSuit in getSubNameList. Whoever reorders the pages must change this, and the 0
 * used for the reward mark, along with them.
 */
const SUITS = 2;

/** The furniture book: what has been collected, every furniture, every suit. */
export class ManorBookMain extends BaseTabMediator<ManorBookMainUI> {
  static readonly NAME = 'ManorBookMain';
  static readonly fnId = eOpenRefId.manor;

  override _atlasNames = ['manor'];

  init() {
    this.setViewComponent(new ManorBookMainUI());
  }

  override getSubNameList() {
    return [SubCollect, SubItem, SubSuit];
  }

  override onInitUI() {
    super.onInitUI();
    RPMgr.setNode(this.tab.items[0]!, RPManorPath.reward);
    RPMgr.setNode(this.tab.items[SUITS]!, RPManorPath.suit);
  }
}
