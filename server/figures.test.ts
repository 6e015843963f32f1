/*
 * Compares the figures written in help texts and layout files with the constants, pools and tables
 * that the rules use. told and shown pair a phrase, with # in place of the number, with the figure
 * that belongs there. says puts the figure into the phrase in each way it may be written and
 * searches the text for it. Rows that are not found are collected, and the test expects none.
 */
import { readFileSync } from 'node:fs';
import { net } from '@gen/net';
import { beforeAll, expect, test } from 'vitest';
import { eSystemType as Help, WishType } from '@/data/constants';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { SystemDescRefMgr } from '@/data/ref/SystemDescRefMgr';
import { turnPool } from '@/game/view/activityRank/contestRules';
import { SWEEPS_AT_ONCE } from '@/game/view/arena/arenaRules';
import { EFFECT_SLOTS } from '@/game/view/bargain/bargainRules';
import { PASSED_A_DAY } from '@/game/view/climbing/climbingRules';
import { GameUtil } from '@/game/view/common/GameUtil';
import type { Pool } from '@/game/view/draw/drawRules';
import { LEVEL_EXP } from '@/game/view/easyPass/easyPassRules';
import { FERTILISER_MS } from '@/game/view/farm/farmRules';
import { EVENTS } from '@/game/view/feast/feastRules';
import { furniturePool } from '@/game/view/furnitureLottery/furnitureRules';
import { REJOIN_HOURS } from '@/game/view/guild/guildRules';
import { DECLARATION_LENGTH } from '@/game/view/identity/identityRules';
import { EXTRA_FIGHTS, FIGHTS } from '@/game/view/invest/investRules';
import { STEPS } from '@/game/view/investment/investmentRules';
import { limitPool } from '@/game/view/limitLottery/limitRules';
import { PIECES } from '@/game/view/payPuzzle/puzzleRules';
import { HELP_MS } from '@/game/view/silkRoad/silkRules';
import { PUNISHMENTS } from '@/game/view/spokesman/spokesmanRules';
import { DELAY_TIME, GUARDS, STALL_TIME } from '@/game/view/stall/stallRules';
import { CREW } from '@/game/view/superFactory/factoryRules';
import { WISHES } from '@/game/view/talentRecruit/recruitRules';
import { wishPool } from '@/game/view/wishtree/wishRules';
import { PLANS } from './activities';
import { loadTables } from './tables';

// The figures come from tables, so told and shown are functions that the test calls once these are
// loaded.
beforeAll(loadTables);

/**
 * The position of a character is its value, from 0 to 9.
 */
const DIGITS = [...'零一二三四五六七八九'];
/** As players read it, up to 99. */
function inWords(count: number) {
  // 24 gives 二十四 and 20 gives 二十, without a zero at the end. A single ten is not named, so 15
  // gives 十五 and 10 gives 十. Only 0 itself is written 零.
  const [tens, ones] = [Math.floor(count / 10), count % 10];
  return `${tens > 1 ? DIGITS[tens] : ''}${tens ? '十' : ''}${ones || !tens ? DIGITS[ones] : ''}`;
}

/** The first plan of a kind: the others have the same rules. */
const planOf = (type: net.CmdEnumActivityType) => PLANS.find(plan => plan.type === type)!;
/**
 * Reads the first row of a table in the plan. The cast gives up the table's own type, so a
 * misspelt table name fails only when the test runs, and a misspelt column comes out as undefined.
 */
const configOf = (type: net.CmdEnumActivityType, table: string) =>
  (planOf(type).tables as Record<string, Record<string, number>[]>)[table]![0]!;
const constant = (key: string) => GameUtil.getConstantRefNumber(key);
/**
 * The amount is the third part of a cell, so a cell of the form a_b_50 gives 50.
 */
const countOf = (cell: string) => Number(cell.split('_')[2]);
/**
 * 7,200,000 milliseconds give 2, the way the texts put it.
 */
const hours = (ms: number) => ms / 3_600_000;

const { GlazedPagoda, observatory, rechargeEgg, Treasure, LimitLottery, FurnitureLottery } = net.CmdEnumActivityType;

/** A phrase of a help text, and the figure of the rules that stands at its #. */
const told = (): [Help, string, number][] => {
  // Builds the pools for players who are not male, and the figures are taken from these alone.
  const [wish, silverWish] = [WishType.DIAMAND, WishType.SILVER].map(kind => wishPool(kind, false)) as [Pool, Pool];
  // The empty and zero arguments here and below only fill places: what is read from these pools is
  // the price, the daily limit and the number of draws within which a prize is certain.
  const meals = turnPool('', [], 0);
  const digs = configOf(Treasure, 'treasureConfigRef');
  const rings = limitPool('', configOf(LimitLottery, 'limitLotteryConfigRef') as never, [], false, 0);
  const rooms = furniturePool('', configOf(FurnitureLottery, 'furnitureLotteryPoolRef') as never, [], 0);
  const sky = configOf(observatory, 'observatoryConfigRef');
  const eggs = configOf(rechargeEgg, 'eggConfigRef');
  // A figure that is undefined matches no text, so its row is reported rather than passed over.
  // The last row builds its phrase from the table: chapters 3 and 5 would have to be named as
  // 第3、5章, followed by one partner for each.
  return [
    [Help.wishTree, '每次#钻石', countOf(wish.price)],
    [Help.wishTree, '每天最多补#次', wish.paidADay!],
    [Help.wishTree, '每次#银两', countOf(silverWish.price)],
    [Help.wishTree, '钻石许愿#次以内必得', wish.sure!.within],
    [Help.wishTree, '银两许愿#次以内必得', silverWish.sure!.within],
    [Help.treasure, '每天最多补#铲', digs.paidADay!],
    [Help.treasure, '#铲以内必得', digs.within!],
    [Help.treasure, '每张换成#金元宝', planOf(Treasure).late!.gold],
    [Help.activityRank, '没票用#钻石', countOf(meals.price)],
    [Help.activityRank, '每天最多补#次', meals.paidADay!],
    [Help.activityRank, '#次以内必得特奖', meals.sure!.within],
    [Help.limitLottery, '每个愿#钻石', countOf(rings.price)],
    [Help.limitLottery, '每天最多补#个', rings.paidADay!],
    [Help.limitLottery, '#次以内必得整套', rings.sure!.within],
    [Help.furnitureLottery, '每间屋子#次以内', rooms.sure!.within],
    [Help.GlazedPagoda, '每只换成#金元宝', planOf(GlazedPagoda).late!.gold],
    [Help.observatory, '每天占#次', sky.readings!],
    [Help.observatory, '每天能收#份礼物', sky.guestLimit!],
    [Help.rechargeEgg, '每充值#元', eggs.yuan!],
    [Help.rechargeEgg, '提前换，每天#次', eggs.changes!],
    [Help.superFactory, '每间工坊派#位', CREW],
    [Help.superFactory, '立即到家，每天#趟', constant('factoryHurriesADay')],
    [Help.superFactory, '最多被得手#次', constant('plunderMost')],
    [Help.superFactory, '每位伙伴有#次', constant('plunderCount')],
    [Help.superFactory, '用掉的#小时后恢复', constant('plunderCountHours')],
    [Help.superFactory, '提神茶，每天#碗', constant('plunderCountsADay')],
    [Help.redpacket, '每天最多抢#份', constant('redPacketDailyCount')],
    [Help.spokesman, '每天可以请人冷静#次', PUNISHMENTS],
    [Help.climbing, '每天最多过#层', PASSED_A_DAY],
    [Help.payPuzzle, '拼齐#块', PIECES],
    [Help.easyPass, '每满#升一级', LEVEL_EXP],
    [Help.invest, '每天有#次出战', FIGHTS],
    [Help.invest, '钻石能再加#次', EXTRA_FIGHTS],
    [Help.Stall, '派#位伙伴去看着', GUARDS],
    [Help.Stall, '一摊摆#小时', hours(STALL_TIME)],
    [Help.guild, '退出商会后#小时', REJOIN_HOURS],
    [Help.arena, '一次最多#场', SWEEPS_AT_ONCE],
    [Help.farm, '早熟#小时', hours(FERTILISER_MS)],
    [Help.investment, '#步都满了', STEPS],
    [
      Help.soulmate,
      `主线走完第${SoulmateRefMgr.it
        .getAllRefs()
        .map(({ chapter }) => chapter)
        .join('、')}章，会各有#位`,
      1,
    ],
  ];
};

/** The same for layouts. */
const shown = (): [layout: string, string, number][] => [
  ['prefab/StallTeam', '延时#小时', hours(DELAY_TIME)],
  ['arena/ArenaFastRewardDialog', '扫荡#次', SWEEPS_AT_ONCE],
  ['silkRoad/EventSendDialog', '#小时后回来', hours(HELP_MS)],
  ['bargain/BargainEffectDialog', '只记得住#样', EFFECT_SLOTS],
  ['talentRecruit/TalentRecruitWishView', '选#位', WISHES],
  ['feast/FeastEnterDialog', '每天#桌', EVENTS],
  ['Identity/IdentityDeclarationDialog', '最多#个字', DECLARATION_LENGTH],
  ...['dress/DressPlanRenameView', 'manor/ManorRenameView', 'manor/ManorPlanRenameView', 'home/HomeNameDialog'].map(
    (layout): [string, string, number] => [layout, '最多#个字', constant('PLAYER_NICKNAME_MAX_LEN') / 2],
  ),
];

/**
 * One way of writing is enough: 12 may stand as 12 or 十二, and 2 as 2, 二 or 两, the form used before
 * measure words. From 100 on only the digits can match, since inWords ends at 99. The words around
 * the # tie the figure to one statement, so the same number elsewhere in the text does not count.
 */
const says = (text: string, phrase: string, count: number) =>
  [`${count}`, inWords(count), ...(count === 2 ? ['两'] : [])].some(number =>
    text.includes(phrase.replace('#', number)),
  );

test('the figures in help texts and layouts are those of the rules', () => {
  const helpOf = (id: Help) => SystemDescRefMgr.it.getSystemDescRefById(id)!.desc;
  // The path is resolved from this module, so the directory in which the tests are started does
  // not matter. The scene is searched as plain text, so a phrase has to stand in it unbroken.
  const layoutOf = (path: string) => readFileSync(new URL(`../ui/${path}.scene`, import.meta.url), 'utf8');
  // Collects the misses of both lists before comparing, so one failure shows each wrong row with
  // its text, phrase and expected figure.
  expect([
    ...told().filter(([id, phrase, count]) => !says(helpOf(id), phrase, count)),
    ...shown().filter(([path, phrase, count]) => !says(layoutOf(path), phrase, count)),
  ]).toEqual([]);
});
