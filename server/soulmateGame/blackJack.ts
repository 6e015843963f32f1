import { net } from '@gen/net';
import { GOAL, pointsOf } from '@/game/view/soulmateGame/blackJack';
import { pick } from '@/qj/util/chance';

/** The cards of both, all of them open: what the player may see is told apart when it is sent. */
export interface Hands {
  player: net.ICmdPoker[];
  soulmate: net.ICmdPoker[];
}

const SUITS = [net.PokerSuit.diamond, net.PokerSuit.heart, net.PokerSuit.club, net.PokerSuit.spade];
const NUMBERS = Array.from({ length: 13 }, (_, i) => i + 1);
const DECK: net.ICmdPoker[] = SUITS.flatMap(pokerSuit => NUMBERS.map(number => ({ pokerSuit, number, visual: true })));
/** From here on he is content. */
const ENOUGH = 17;

/** Any card that nobody holds. */
export function draw({ player, soulmate }: Hands) {
  const held = [...player, ...soulmate];
  return pick(DECK.filter(card => !held.some(one => one.pokerSuit === card.pokerSuit && one.number === card.number)))!;
}

export function deal(): Hands {
  const hands: Hands = { player: [], soulmate: [] };
  for (const hand of [hands.player, hands.soulmate, hands.player, hands.soulmate]) hand.push(draw(hands));
  return hands;
}

/** The hand of the soulmate as the player sees it until the end. */
export const seen = ([first, ...others]: net.ICmdPoker[]) => [
  first!,
  ...others.map(() => ({ pokerSuit: net.PokerSuit.diamond, number: 0, visual: false })),
];

/** He draws until he has enough, and tells what he did. */
export function answer(hands: Hands): net.ICmdBlackJackAIAction[] {
  const actions: net.ICmdBlackJackAIAction[] = [];
  while (pointsOf(hands.soulmate) < ENOUGH) {
    const playerNewPoker = draw(hands);
    hands.soulmate.push(playerNewPoker);
    actions.push({ actionType: net.BlackJackActionType.hit, playerNewPoker });
  }
  if (pointsOf(hands.soulmate) <= GOAL) actions.push({ actionType: net.BlackJackActionType.stand });
  return actions;
}
