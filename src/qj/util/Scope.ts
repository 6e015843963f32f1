import { safely } from './safely';

/** Whatever begins to listen within it ends with it. */
export class Scope {
  private static current?: Scope;
  private readonly ends: (() => void)[] = [];

  run<T>(begin: () => T) {
    const outer = Scope.current;
    Scope.current = this;
    try {
      return begin();
    } finally {
      Scope.current = outer;
    }
  }

  end() {
    for (const end of this.ends.splice(0)) safely(end);
  }

  /** For whoever can be listened to. Outside of every scope one listens for good. */
  static onEnd(end: () => void) {
    Scope.current?.ends.push(end);
  }
}
