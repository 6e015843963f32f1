// 问一问

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { duringActivity } from '@/game/view/dynamicActivity/activityWay';
import { QuestionnaireProxy } from './QuestionnaireProxy';

const way = eGetWayType.Questionnaire;
const pause = duringActivity(way, net.CmdEnumActivityType.questionnaire);

// In the last callback the text from pause() wins; isExpected decides only when that gives none.
// Both are asked on each call, so answers given meanwhile count.
GetWayMgr.it.register(
  way,
  () => openView(async () => (await import('./QuestionnaireMainView')).QuestionnaireMainView),
  () => pause() || (QuestionnaireProxy.re.isExpected ? '' : '没有新问题'),
);
