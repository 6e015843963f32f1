import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

leadToActivity(
  eGetWayType.Questionnaire,
  net.CmdEnumActivityType.questionnaire,
  async () => (await import('./QuestionnaireMainView')).QuestionnaireMainView,
);
