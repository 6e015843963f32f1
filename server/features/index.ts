import { stats } from '../stats';
import { ad } from './ad';
import { building } from './building';
import { cdk } from './cdk';
import { compose } from './compose';
import { flowerBasket } from './flowerBasket';
import { funcOpen } from './funcOpen';
import { furniture } from './furniture';
import { gift } from './gift';
import { gm } from './gm';
import { guide } from './guide';
import { item } from './item';
import { manor } from './manor';
import { moneyTarget } from './moneyTarget';
import { notice } from './notice';
import { platform } from './platform';
import { player } from './player';
import { profile } from './profile';
import { rank } from './rank';
import { redPoint } from './redPoint';
import { remote } from './remote';
import { share } from './share';
import { shop } from './shop';
import { shopEvents } from './shopEvents';
import { talent } from './talent';
import { task } from './task';
import { vip } from './vip';

export const features = [
  player,
  profile,
  item,
  funcOpen,
  gm,
  stats,
  compose,
  gift,
  shop,
  manor,
  building,
  furniture,
  flowerBasket,
  shopEvents,
  talent,
  task,
  moneyTarget,
  vip,
  rank,
  remote,
  platform,
  cdk,
  notice,
  ad,
  share,
  guide,
  redPoint,
];
