/** How a battle ended, as `FIGHT_OVER` tells it. */
export enum ResultType {
  lose = 0,
  win = 1,
}
