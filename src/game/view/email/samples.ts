/*
 * Opens the mailbox views in set states for the workbench, acting through the real proxy.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { EmailDetailView } from './EmailDetailView';
import { EmailProxy } from './EmailProxy';
import { EmailView } from './EmailView';

/**
 * Needs at least one letter in the list.
 */
const first = () => EmailProxy.re.emails[0]!.emailId;

export const samples: Samples = {
  list: () => ViewMgr.it.push(EmailView),
  letter: () => ViewMgr.it.push(EmailDetailView, first()),
  async received() {
    // Received before the view opens, so that the letter is shown already emptied.
    await EmailProxy.re.sendEmailReceive(first());
    return ViewMgr.it.push(EmailDetailView, first());
  },
  async empty() {
    await EmailProxy.re.sendEmailDelete();
    return ViewMgr.it.push(EmailView);
  },
};
