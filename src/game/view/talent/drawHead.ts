import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import type { Image } from '@/qj/engine';

/** A talent's head in the frame of his quality; without one, the place for him. */
export function drawHead(frame: Image, head: Image, talentRefId: number) {
  const ref = TalentRefMgr.it.getTalentRefById(talentRefId);
  frame.skin = ref ? PathUtil.getItemQualityBg(ref.order) : 'item-empty';
  head.visible = !!ref;
  if (ref) PathUtil.getPaintingHeadBg(ref, head);
  return ref;
}
