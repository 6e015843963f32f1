/** What the oldest browsers lack, and the game uses. Only they load it. */
import 'core-js/modules/es.array.to-reversed';
import 'core-js/modules/es.array.to-sorted';

AbortSignal.timeout ??= (milliseconds: number) => {
  const controller = new AbortController();
  setTimeout(() => controller.abort(), milliseconds);
  return controller.signal;
};
