import { GameScoreUI } from '@gen/ui/soulmateGame/item/GameScoreUI';

/** One of the two who play: his sign, what he has, and whether it is his turn. */
export class GameScore extends GameScoreUI {
  setData(sign: string, name: string, score: number | string, isTurn: boolean) {
    this.imgCard.skin = isTurn ? 'card-hot' : 'card';
    this.imgSign.skin = sign;
    this.lbName.text = name;
    this.lbScore.text = `${score}`;
  }
}
