/*
 * Holds the texts for collecting words: single characters that are items, and the sentences they
 * make up. A sentence is its own key in SENTENCES, its characters are entries of WORDS, and wordId
 * turns a character into an item id by its position there. MISSING shares the sentences out
 * between two activities. The tables are tied together by spelling alone, so a new sentence needs
 * each of its characters in WORDS as well.
 */
import { eGetWayType as Way } from '../src/data/const/getWays';

/** Words as items, from this id on, and what each looks like to whoever turns it over. */
export const FIRST_WORD = 215001;
/**
 * The position is the id: 再 is 215001, 碗, the fourth, 215004. An entry put in or taken out in the
 * middle shifts the ids of all that follow, so new words belong at the end. A character that
 * several sentences share, such as 来, stands here once.
 */
export const WORDS: [word: string, desc: string][] = [
  ['再', '说“再”的人，多半还没走到门口。'],
  ['来', '两点站在木头上，一左一右。谁约的谁？'],
  ['一', '最容易写，最不容易写平。'],
  ['碗', '石字旁。摔过就知道，其实没那么硬。'],
  ['汤', '左边三点，是溅出来的。'],
  ['灯', '火字旁边一颗钉。有钉子，就好挂。'],
  ['给', '左边有根丝线。给出去的，都还连着。'],
  ['你', '左边那个人，是先来替你占位子的。'],
  ['留', '底下是田。留下来的人，先种葱。'],
  ['着', '底下有只眼睛，睡着了也是它。'],
  ['门', '左上角那一点，是来敲门的。'],
  ['没', '三点水。说不定刚才还有。'],
  ['锁', '金字旁。右边藏了个贝，怪不得要锁。'],
  ['快', '竖着一颗心，跑得头发都歪了。'],
  ['进', '坐着小船进来的，井也带来了。'],
  ['伞', '一个人撑着，底下还躲着两点雨。'],
  ['在', '角落里有一小块土，站得住。'],
  ['后', '前面的人挡着，只看见一张口。'],
  ['头', '两点在上，像早上没压平的头发。'],
  ['坐', '两个人，一堆土，不用凳子也聊上了。'],
  ['会', '人在云上头。开会都这样。'],
  ['儿', '两条腿，正往外跑。'],
  ['走', '一脚迈出去，土还没落下来。'],
  ['雨', '四点。再多，纸就透了。'],
  ['还', '念两个音。一个是没走，一个是要回来。'],
  ['大', '一个人伸开胳膊，说有这么大。'],
  ['别', '旁边立着把小刀，其实只切饼。'],
  ['明', '太阳和月亮挤一个屋，谁也别想睡。'],
  ['天', '比大多一横。那横是屋顶，掀了。'],
  ['这', '文章坐在船上。船就停在这儿。'],
  ['钟', '当中一竖，是打钟那一下。'],
  ['人', '两笔，互相靠着。抽一笔，另一笔就躺下了。'],
  ['不', '左右各伸一只手，拦着。脸没红。'],
  ['急', '心在最底下，让上头的压着呢。'],
];

/**
 * Compares whole entries and takes the first match. For a word that isn't listed findIndex gives
 * -1, so the result is 215000, just below the first id, and nothing is thrown.
 */
export const wordId = (word: string) => FIRST_WORD + WORDS.findIndex(([known]) => known === word);

/** Sentences that have lost their words, and who misses them. Each has a word for a word given, asked for and kept. */
export const SENTENCES = {
  再来一碗汤: {
    who: '林小满',
    figure: 'ui/talent/large/300001.png',
    text: '黑板上的字让热气熏掉了，只剩一块湿的。',
    done: '字齐了。她没看黑板，先看你的碗。',
    give: '“{word}”给你。小心，还烫着。',
    ask: '你那儿有“{word}”吗？锅都等冒泡了。',
    refuse: '这个“{word}”，我拿来垫锅了，抽不出来。',
  },
  灯给你留着: {
    who: '江照夜',
    figure: 'ui/soulmate/large/4.png',
    text: '五盏小灯，一盏一个字。夜里让风吹散了。',
    done: '五盏排好了。他站在最后一盏底下，没说话。',
    give: '“{word}”。拿稳。',
    ask: '“{word}”。……在你那儿？',
    refuse: '不行。它还亮着，正有人照路。',
  },
  门没锁快进来: {
    who: '沈青禾',
    figure: 'ui/talent/large/300007.png',
    text: '门上的条子让羊啃了。羊还在嚼，不认账。',
    done: '条子贴回去了。羊站在旁边，念了一遍。',
    give: '“{word}”，从羊嘴里抢下来的，擦过了。',
    ask: '你看见“{word}”没有？可能有牙印。',
    refuse: '“{word}”不能给。我一拿走，羊就叫。',
  },
  伞在门后头: {
    who: '谢临风',
    figure: 'ui/talent/large/300018.png',
    text: '戏本淋了雨，这句台词化开了，流了一台。',
    done: '词齐了。他念得很慢，台下有人真去门后找。',
    give: '接好这个“{word}”，我今天的戏全在它身上。',
    ask: '借我个“{word}”，我卡在这句，台下正看着我。',
    refuse: '没有“{word}”，我就得现编。我偏不给。',
  },
  坐会儿再走: {
    who: '小灯',
    figure: 'ui/talent/large/310001.png',
    text: '外婆来信只写了一行。风也想看，就给翻乱了。',
    done: '一行字，又在一起了。凳子早就搬好了。',
    give: '“{word}”给你。外婆落笔重，背面也摸得出来。',
    ask: '我提着灯找了一圈，“{word}”不会在你那儿吧？',
    refuse: '这个“{word}”不给，我还没认完她的笔迹。',
  },
  雨还大别走: {
    who: '云初霁',
    figure: 'ui/talent/large/300017.png',
    text: '窗上的水汽里写着字。雨一停，字就没了。',
    done: '字回来了，雨也回来了。她高兴得忘了收伞。',
    give: '“{word}”是我从玻璃上揭的，还湿着。',
    ask: '快，雨要停了，你有“{word}”吗？',
    refuse: '等等，这个“{word}”里还有半道虹，不给。',
  },
  明天还在这儿: {
    who: '阿七',
    figure: 'ui/talent/large/300029.png',
    text: '打烊的牌子掉地上，摔成六块，各滚各的。',
    done: '牌子挂好了。有个孩子念完，放心地回家了。',
    give: '“{word}”归你。规矩第七条，捡了就还。',
    ask: '少个“{word}”，牌子挂不平，客人都歪着头看。',
    refuse: '“{word}”不借。少了它，像咱们要关张。',
  },
  钟快人不急: {
    who: '守钟人',
    figure: 'ui/talent/large/300048.png',
    text: '钟楼墙上刻着五个字。猫头鹰在每个里头住过。',
    done: '五个字都回墙上了。钟还是快，你看，没人跑。',
    give: '“{word}”拿走。慢点下楼，楼梯比钟急。',
    ask: '我少个“{word}”。不忙，四十年都等了。',
    refuse: '这个“{word}”我刚上过油，滑，拿不住。',
  },
};

/**
 * Taken from the keys, so a sentence in MISSING that is misspelt or no longer in SENTENCES fails
 * the type check.
 */
type Sentence = keyof typeof SENTENCES;

/** Those of each activity by the way there, that with the rarest reward first. */
export const MISSING: Record<number, Sentence[]> = {
  [Way.WordsSnow]: ['灯给你留着', '再来一碗汤', '伞在门后头', '雨还大别走'],
  [Way.WordsMoon]: ['门没锁快进来', '明天还在这儿', '坐会儿再走', '钟快人不急'],
};
