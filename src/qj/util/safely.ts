/** Runs one of several hearers: its fault is reported as uncaught, but does not keep the others from hearing. */
export function safely(call: () => void) {
  try {
    call();
  } catch (fault) {
    queueMicrotask(() => {
      throw fault;
    });
  }
}
