/**
 * Ends a request that gets no reply. The player reads why without its caller, so nobody has to catch it: `finally` gives
 * back what was held for the request, and all that would follow the reply is left out.
 */
export class Refusal extends Error {
  override readonly name = 'Refusal';

  /** The server's result code, if it was the server that refused. */
  constructor(readonly code = 0) {
    super(`No reply, result code ${code}`);
  }
}

/** The login is over, and with it whatever was asked. */
export class LoginOver extends Refusal {}

globalThis.addEventListener?.('unhandledrejection', event => {
  if (event.reason instanceof Refusal) event.preventDefault();
});
