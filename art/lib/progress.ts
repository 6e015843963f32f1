const PATIENCE = 2000;

/** Tells on the console how far a long task is; a short one passes in silence. */
export class Progress {
  private done = 0;
  private told = 0;
  private next = performance.now() + PATIENCE;

  constructor(
    private what: string,
    private count: number,
  ) {}

  step() {
    this.done++;
    const share = Math.floor((this.done / this.count) * 100);
    if (share > this.told && performance.now() > this.next) {
      console.log(`${this.what}: ${share} %`);
      this.told = share;
      this.next = performance.now() + PATIENCE;
    }
  }
}
