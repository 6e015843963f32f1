/*
 * Runs the dialog in which players give, ask for and answer requests for words, with a record of
 * it all in the last tab. The activity id in the arguments decides whether the dialog may be there
 * and which badges its tabs carry. The chosen word lives in CollectWordProxy, where the tabs' subs
 * can share it; it is set on opening and cleared on a change of tab and on closing.
 */
import { CmdCode } from '@gen/net';
import { CollectWordExchangeUI } from '@gen/ui/collectWord/CollectWordExchangeUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { CollectWordProxy } from './CollectWordProxy';
import { RPCollectWordPath } from './collectWordCtrl';
import { CollectWordApplySub } from './sub/CollectWordApplySub';
import { CollectWordAskSub } from './sub/CollectWordAskSub';
import { CollectWordGiveSub } from './sub/CollectWordGiveSub';
import { CollectWordRecordSub } from './sub/CollectWordRecordSub';

/**
 * The values are positions: getSubNameList and Language.CollectWordTabName must keep this order,
 * or a tab opens the wrong sub or carries the wrong badge.
 */
export enum ExchangeTab {
  give = 0,
  ask = 1,
  apply = 2,
  record = 3,
}

interface Args {
  /** The activity. */
  subArgs: string;
  tabIndex?: ExchangeTab;
  /** A word that is chosen already. */
  wordId?: number;
}

/** Where words change hands: to give, to ask for, to answer, and what went to and fro. */
export class CollectWordExchange extends BaseTabMediator<CollectWordExchangeUI, Args> {
  static readonly NAME = 'CollectWordExchange';
  static readonly fnId = eOpenRefId.CollectWord;

  init() {
    this.toDialog();
    this.setViewComponent(new CollectWordExchangeUI());
  }

  override listNotificationInterests() {
    return [CmdCode.CollectWordReceiveBc, NotifyName.CollectWordRecordSee];
  }

  override isThere() {
    return DynamicActivityProxy.re.isShown(this.getArgs().subArgs);
  }

  override getSubNameList() {
    return [CollectWordGiveSub, CollectWordAskSub, CollectWordApplySub, CollectWordRecordSub];
  }

  override addTabItems() {
    for (const [index, label] of Language.CollectWordTabName.entries()) {
      const item = this.tab.addItem(label);
      // The record tab gets no node in the badge tree; draw() sets its icon from the unread log
      // entries instead.
      if (index !== ExchangeTab.record) RPMgr.setNode(item, RPCollectWordPath.tab(this.getArgs().subArgs, index));
    }
  }

  override onInitUI() {
    // Set before super.onInitUI, so the word is there for whatever the base class builds. With ??
    // a wordId of 0 is kept, and just a missing one becomes null.
    CollectWordProxy.re.curSelectWordId = this.getArgs().wordId ?? null;
    super.onInitUI();
    const { onSelect } = this.tab;
    // Wrapped after super.onInitUI, so a tab chosen during the set-up doesn't clear the word that
    // came with the arguments. Later the word is cleared first and the former handler called
    // second, so the sub it opens starts without a choice.
    this.tab.onSelect = index => {
      CollectWordProxy.re.curSelectWordId = null;
      onSelect?.(index);
    };
  }

  override draw() {
    const hasNews = CollectWordProxy.re.getSwapLogUids(this.getArgs().subArgs).length > 0;
    RPMgr.setIcon(hasNews, this.tab.items[ExchangeTab.record]!);
  }

  override onClose() {
    // The proxy outlives the dialog, so a word left here would still be chosen elsewhere.
    CollectWordProxy.re.curSelectWordId = null;
    for (const index of this.tab.items.keys()) RPMgr.removeNode(RPCollectWordPath.tab(this.getArgs().subArgs, index));
  }
}
