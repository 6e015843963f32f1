/** Signals of the game bear a text, replies and pushes of the server the number of their command. */
export type NotificationName = string | number;

export class Notification {
  constructor(
    private readonly name: NotificationName,
    private readonly body?: unknown,
    private readonly type?: string,
  ) {}

  getName() {
    return this.name;
  }

  getBody<Body = unknown>() {
    return this.body as Body;
  }

  getType() {
    return this.type;
  }
}
