import { CmdCode, type net } from '@gen/net';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent, Image, Label, UIComponent, View } from '@/qj/engine';
import type { BaseMediator } from '@/qj/window/BaseMediator';
import { SilkRoadProxy } from './SilkRoadProxy';

interface RoadFrame {
  lbTitle: Label;
  lbSpeech: Label;
  imgPerson: Image;
  imgCamel: Image;
  imgSky: UIComponent;
  imgScene: UIComponent;
}

/** Who is met, what he says, and what kind of meeting it is. The camel plays dice, too. Who only walks past may come back. */
export function meet(view: BaseMediator<View & RoadFrame, net.CmdSilkRoadEventInfo>) {
  const { lbTitle, lbSpeech, imgPerson, imgCamel, imgSky, imgScene } = view.ui;
  const { eventRefId } = view.getArgs();
  view.fitItemsTopHeight = [lbTitle];
  const { type, desc, person } = SilkRoadRefMgr.it.getWeightRef(eventRefId)!;
  lbTitle.text = SilkRoadRefMgr.it.getTypeRef(type)!.name;
  lbSpeech.text = desc;
  imgPerson.visible = person > 0;
  if (person) imgPerson.skin = `ui/talent/small/${person}.png`;
  imgCamel.visible = !person;
  imgCamel.skin = 'ui/silkRoad/camel-thinks.png';
  for (const background of [imgSky, imgScene]) background.onClick(() => view.destroy());
}

/** The player goes on without it. */
export function passOn({ eventUniqueId }: net.CmdSilkRoadEventInfo, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.SilkRoadDealEvent);
  return SilkRoadProxy.re.send7005(eventUniqueId, true);
}
