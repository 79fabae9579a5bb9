import { ActFn } from '#s/m/activy/ids';
import { QUESTIONNAIRE_KIND } from '#s/m/answer/ids';
import { activity, feature, GROUP, isRunning, type Player, postMail, slice, TAG, tables } from '#sandbox/services';
import { QUESTIONNAIRE, QUESTIONNAIRE_PRIZE, WELFARE } from '#table/welfare';
import { ProtoId } from '#types/proto';

const sheet = slice(() => ({ options: [] as number[] }));
const questions = () => tables.Cfg_Investigation[QUESTIONNAIRE] ?? [];
const isDone = (player: Player) => sheet(player).options.length === questions().length;

function tell(player: Player): void {
  const Answered = sheet(player).options.length;
  const IsDone = isDone(player);
  player.send(ProtoId.S2CInvestigationInfo_ID, {
    Type: QUESTIONNAIRE,
    Answered,
    IsDone,
    IsReward: IsDone,
    IsContinue: Answered > 0 && !IsDone,
    IsEnd: !isRunning(player, WELFARE.questions),
  });
}

/** One questionnaire, whose prize comes by mail. */
export default feature({
  client: 's/m/answer',
  activities: [
    activity({
      ActId: WELFARE.questions,
      Type: QUESTIONNAIRE_KIND,
      Name: '有奖问卷',
      container: GROUP.more,
      functionId: ActFn.activities,
      lit: (player) => !isDone(player),
    }),
  ],
  answers: {
    C2SInvestigationInfo: tell,
    C2SInvestigationAnswer(player, { Id, Option }, respond) {
      const { options } = sheet(player);
      const due = questions()[options.length];
      const fits =
        isRunning(player, WELFARE.questions) && due?.Id === Id && Boolean(due.Options.split('|')[Option - 1]);
      if (fits) options.push(Option);
      respond({ Tag: fits ? TAG.done : TAG.failed, Answered: options.length });
      if (!fits || !isDone(player)) return;
      postMail(player, { title: '问卷奖励', text: '多谢道友直言，薄礼敬请笑纳。', goods: QUESTIONNAIRE_PRIZE });
      tell(player);
    },
  },
});
