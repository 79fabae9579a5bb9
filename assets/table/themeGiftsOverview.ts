/** The overview of the events beyond the own server. */
import type { Sample } from '#m/cfg/tables/index';
import { OverviewFn, RULES } from '#s/m/newAct/xjzj/ids';

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  { Id: OverviewFn.overview, FuncId: OverviewFn.overview, UI: OverviewFn.overview, Name: '跨服总览', LimitLv: 40 },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = Object.entries({
  [RULES.domain]:
    '1.各服道友分属不同阵营，在神域地图上攻占城池与建筑。\n2.赛季分外域、内域与终局三个阶段。\n3.赛季结束后按神位与阵营排名发放奖励。',
  [RULES.gate]:
    '1.妖门开启后，仙宗成员可进入异界共抗妖潮。\n2.击退妖物可为仙宗累积功绩，功绩决定最终奖励。\n3.活动结束后奖励通过邮件发放。',
  [RULES.race]: '1.开放时间：{0}\n2.仙宗成员登剑出力，率先抵达终点的仙宗获胜。\n3.途中可使用道具助力本宗，或干扰他宗。',
  [RULES.tournament]:
    '1.报名后进入战区，先参加积分赛，名列前茅者晋级淘汰赛。\n2.未报名的道友可参与竞猜。\n3.赛季冠军将获得专属称号与神装。',
}).map(([id, MSG]) => ({ Id: Number(id), MSG }));
