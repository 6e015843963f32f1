import { ItemRefMgr } from '@/data/ref/ItemRefMgr';

/** What so many flowers bring: "10#1_100070_5" is 10 of friendship and 5 of charm each. */
export function flowerEffect(itemRefId: number, count: number) {
  const [friendship, charm] = ItemRefMgr.it.getItemRef(itemRefId)!.effectValue.split('#');
  return { friendship: Number(friendship) * count, charm: Number(charm!.split('_')[2]) * count };
}
