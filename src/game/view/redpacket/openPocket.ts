/*
 * Plays the opening of a packet on the parts of a dialog. Tweens chained by their callbacks turn
 * the seal, open the flap and lift the card, while two timers of the dialog bring the sum and the
 * ribbon. Chain and timers run side by side and are tied only by the shared durations, so a step
 * added to one needs its time added to the other.
 */
import type { RedpacketGrabInfoDialogUI } from '@gen/ui/redpacket/RedpacketGrabInfoDialogUI';
import { Ease, Image, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';

const TURN_MS = 350;
const FLAP_MS = 160;
const RISE = 150;
const RISE_MS = 420;
const COUNT_MS = 500;
const RIBBON_MS = 180;
const COINS = 10;
const FLIGHT_MS = 700;
const POCKET = { x: 375, y: 400 };

/** The seal turns, the flap opens, the card rises with what was won. */
export function openPocket(ui: RedpacketGrabInfoDialogUI, count: () => void) {
  const { imgSeal, imgBack, boxCard, boxRibbon, boxWon, timer } = ui;
  // The resting place is read before the card is pushed down by RISE, as the tween has to bring it
  // back there.
  const { y } = boxCard;
  imgSeal.origin.set(imgSeal.width / 2, imgSeal.height / 2);
  imgBack.origin.set(imgBack.width / 2, 330);
  boxRibbon.origin.set(boxRibbon.width / 2, boxRibbon.height / 2);
  imgBack.scale.y = 0.1;
  boxCard.visible = boxWon.visible = boxRibbon.visible = false;
  Tween.to(imgSeal, { rotation: 2 * Math.PI }, TURN_MS, Ease.quadInOut, () => {
    Tween.to(imgBack.scale, { y: 1 }, FLAP_MS, Ease.quadOut, () => {
      Object.assign(boxCard, { visible: true, y: y + RISE });
      Tween.to(boxCard, { y }, RISE_MS, Ease.backOut);
      Sound.play('redPacket');
      burst(ui);
    });
  });
  // 350 + 160 + 420 = 930 ms, when the card comes to rest. The ribbon follows COUNT_MS later, at
  // 1430 ms, which leaves `count` half a second.
  timer.once(TURN_MS + FLAP_MS + RISE_MS, () => {
    boxWon.visible = true;
    count();
  });
  timer.once(TURN_MS + FLAP_MS + RISE_MS + COUNT_MS, () => {
    boxRibbon.visible = true;
    boxRibbon.scale.set(0.4);
    Tween.to(boxRibbon.scale, { x: 1, y: 1 }, RIBBON_MS, Ease.backOut);
  });
}

/** Coins fly out and fall, paper rains for a while. */
function burst({ boxCoins, confetti }: RedpacketGrabInfoDialogUI) {
  confetti.burst();
  for (let i = 0; i < COINS; i++) {
    const coin = boxCoins.addChild(Object.assign(new Image(), { skin: 'redpacket/coin', ...POCKET }));
    // Spreads the coins evenly about the pocket: the first ends at 375 - 4.5 * 74 = 42, the last
    // at 708.
    const x = POCKET.x + (i - (COINS - 1) / 2) * 74;
    const top = POCKET.y - 160 - Math.random() * 140;
    Tween.to(coin, { x, rotation: (i - COINS / 2) / 2 }, FLIGHT_MS, Ease.linear, () => coin.destroy());
    // Rise and fall take half the flight each, together as long as the sideways tween, whose end
    // destroys the coin.
    Tween.to(coin, { y: top }, FLIGHT_MS / 2, Ease.quadOut, () =>
      Tween.to(coin, { y: POCKET.y + 180 }, FLIGHT_MS / 2, Ease.quadIn),
    );
  }
}
