import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import type { Image, Label, UIComponent } from '@/qj/engine';

interface RoadFrame {
  lbTitle: Label;
  lbSpeech: Label;
  imgPerson: Image;
  imgCamel: Image;
  imgScene: UIComponent;
}

/** Who is met, what he says, and what kind of meeting it is. The camel plays dice, too. */
export function meet({ lbTitle, lbSpeech, imgPerson, imgCamel }: RoadFrame, eventRefId: number) {
  const { type, desc, person } = SilkRoadRefMgr.it.getWeightRef(eventRefId)!;
  lbTitle.text = SilkRoadRefMgr.it.getTypeRef(type)!.name;
  lbSpeech.text = desc;
  imgPerson.visible = person > 0;
  if (person) imgPerson.skin = `ui/talent/small/${person}.png`;
  imgCamel.visible = !person;
  imgCamel.skin = 'ui/silkRoad/camel-thinks.png';
}
