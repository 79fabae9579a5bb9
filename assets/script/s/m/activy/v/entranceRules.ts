/** Whether an activity has an entrance, and which badge that shows. */
import type { Node, Vec2 } from '#engine';
import { Game } from '#m/sdk/Game';
import { isWeChatGame } from '#m/sdk/host';
import { page } from '#page/page';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import type { Activity } from '#types/proto';
import { ActM } from '../ActM';
import { CountActTaskN } from '../CountActTaskN';
import { hangBadge } from '../hangBadge';
import { ActivityId, Area, ENTRANCE_KIND, Enum_ActivityType } from '../kinds';

const PHONE_KINDS = [991, 992, 994];
const SHARING = 63_000;
const DAILY_FIRST_RECHARGE = 951;
const DAILY_RECHARGES = 952;
const CORNER = { x: 25, y: 38 };
/** These shine until the first tap. */
export const GIFT_BADGES: Partial<Record<number, number>> = {
  [ENTRANCE_KIND.dayGift]: RId.ActArea_301,
  [ENTRANCE_KIND.svipGift]: RId.ActArea_302,
};
const FEATURE_BADGES: Partial<Record<number, number>> = {
  [ENTRANCE_KIND.liveTasks]: RId.ActLiveStreaming,
  [ENTRANCE_KIND.tournament]: RId.ZSZZMain,
  [ENTRANCE_KIND.ladder]: RId.Arena_TianTi,
};

export function isWithheld({ ActId, Type }: Activity): boolean {
  return Boolean(
    Type === ENTRANCE_KIND.none ||
      (PHONE_KINDS.includes(Type) && !Game.I.hasBindPhone) ||
      (ActId === SHARING && !(Game.I.share_turn && isWeChatGame())) ||
      (Type === ENTRANCE_KIND.follow && page.SDK_Hide_Act_Focus),
  );
}

export function isClaimedOut({ ActId }: Activity): boolean {
  if (ActId !== DAILY_FIRST_RECHARGE && ActId !== DAILY_RECHARGES) return false;
  const tasks = (CountActTaskN.I.GetTaskByActId(ActId) ?? []).slice(0, ActId === DAILY_FIRST_RECHARGE ? 1 : undefined);
  const stateOf = (id: number) => TaskData.I.GetTaskByIdType(TaskType.TaskType_Activity, id)?.State;
  return tasks.length > 0 && tasks.every(({ Id }) => stateOf(Id) === TaskState.Claimed);
}

/** `isSeen`: the player has tapped this entrance. */
export function bindBadge(node: Node, record: Activity, areaId: number, isSeen: boolean, at: Vec2 = CORNER): void {
  const { ActId, Type } = record;
  const own = RId.ActBase + ActId;
  if (!ActM.I().isMoreChild(ActId)) {
    const top = ActId === ActivityId.DrgWsh ? RId.ActArea_DrgWsh : RId.ActArea_2;
    hangBadge(own, areaId === Area.top ? top : RId.ActArea_3);
  }
  const gift = GIFT_BADGES[Type];
  if (gift) {
    hangBadge(gift, RId.ActArea_3);
    RDM.I.ChgSta(gift, !isSeen);
    RedDot.Add(isSeen ? own : gift, node, at);
  } else if (ActId === ActivityId.SyActKH && Type === Enum_ActivityType.Sy) {
    // After the first tap it goes by what lies under it.
    if (isSeen) RDM.I.recheck(RId.SYAct_Login);
    else RDM.I.ChgSta(RId.SYAct_Main, true);
    RedDot.Add(RId.SYAct_Main, node, at);
  } else if (Type === Enum_ActivityType.Sy) RedDot.add1(node, at, ActId === ActivityId.SyFirstId && !isSeen);
  else if (Type === ENTRANCE_KIND.plainDot) RedDot.add1(node, at);
  else RedDot.Add(FEATURE_BADGES[Type] ?? own, node, at);
}
