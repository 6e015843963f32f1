import { isComposing } from '@/qj/engine/keyboard';
import { ViewMgr } from './ViewMgr';

/** Escape, and the back key of phones, close the screen in front. */
export function listenToBackKey() {
  addEventListener('keydown', event => {
    // While Chinese is being typed, Escape belongs to the input method.
    if (event.key === 'Escape' && !isComposing(event)) ViewMgr.it.back();
  });
  // The back key of phones leaves the page, unless there is an entry to go back from. Only one made at a touch counts.
  const stay = () => history.pushState(null, '');
  const stayAtTouch = () => addEventListener('pointerup', stay, { once: true });
  addEventListener('popstate', () => (ViewMgr.it.back() ? stay() : stayAtTouch()));
  stayAtTouch();
}
