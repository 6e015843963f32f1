import { UserLocalStore } from '@/data/UserLocalStore';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { SpokesmanProxy } from './SpokesmanProxy';

/** Whoever has just got the title learns of it, and what it gives. */
OffLineUtils.join(eLoginPopup.spokesman, {
  isDue() {
    const { isMine, current } = SpokesmanProxy.re.infoVO;
    return isMine && UserLocalStore.get(UserLocalStore.Spokesman_Term) !== `${current!.term}`;
  },
  load: async () => (await import('./SpokesmanGetPrivView')).SpokesmanGetPrivView,
  args: { isNew: true },
});
