import { UserLocalStore } from '@/data/UserLocalStore';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { SpokesmanProxy } from './SpokesmanProxy';

/** Whoever has just won the title learns of it, and what it gives. Nobody raced for the very first term. */
OffLineUtils.join(eLoginPopup.spokesman, {
  isDue() {
    const { isMine, current } = SpokesmanProxy.re.infoVO;
    return isMine && current!.term > 1 && UserLocalStore.get(UserLocalStore.Spokesman_Term) !== `${current!.term}`;
  },
  load: async () => (await import('./SpokesmanGetPrivView')).SpokesmanGetPrivView,
  args: { isNew: true },
});
