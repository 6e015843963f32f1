/** Longer silence than this, when an answer is due, means that the line is gone. */
export const PATIENCE = 10_000;
/** A new line goes back and forth twice before it stands. */
export const OPENING = 2 * PATIENCE;

interface LineEvents {
  opened(): void;
  received(data: Uint8Array): void;
  lost(): void;
}

/** A socket that notices when the other end is gone without a word. */
export class Line {
  private readonly socket: WebSocket;
  private patience?: ReturnType<typeof setTimeout>;
  private heardAt = Date.now();

  constructor(
    url: string,
    private readonly events: LineEvents,
  ) {
    this.socket = new WebSocket(url);
    this.socket.binaryType = 'arraybuffer';
    this.socket.onopen = () => {
      this.heard();
      events.opened();
    };
    this.socket.onmessage = ({ data }) => {
      this.heard();
      events.received(new Uint8Array(data as ArrayBuffer));
    };
    this.socket.onclose = () => this.lose();
    this.expectAnswer(OPENING);
  }

  send(data: Uint8Array) {
    this.socket.send(data as Uint8Array<ArrayBuffer>);
    this.expectAnswer();
  }

  /** Milliseconds since anything came. */
  get silence() {
    return Date.now() - this.heardAt;
  }

  /** Nothing is heard of this line any more. */
  close() {
    this.heard();
    this.socket.onopen = this.socket.onmessage = this.socket.onclose = null;
    this.socket.close();
  }

  private expectAnswer(patience = PATIENCE) {
    this.patience ??= setTimeout(() => this.lose(), patience);
  }

  private heard() {
    this.heardAt = Date.now();
    clearTimeout(this.patience);
    this.patience = undefined;
  }

  private lose() {
    this.close();
    this.events.lost();
  }
}
