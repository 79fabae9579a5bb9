/*
 * Keeps the client's picture of the running activities up to date. After a change it compares the
 * calendar with what was last told and sends the difference: ended activities, new or altered
 * records, followed task lists, notices and marks. Login starts from an empty picture and leaving
 * discards it, so changes outside a session send nothing.
 */
import { NoticeState } from '#s/m/actNotice/NoticeState';
import { type ActivityPlan, calendarOf, runningEntry } from '#sandbox/activity/activity';
import { groups } from '#sandbox/activity/groups';
import { feature, type Player, slice, TAG } from '#sandbox/services';
import { type Activity, ProtoId, type Sent } from '#types/proto';

/** What the client knows of each activity, and of the marks; nothing before the login. */
const session = slice(() => ({
  told: undefined as Map<number, string> | undefined,
  marks: '',
  /** The activities whose tasks it has asked for. */
  followed: new Set<number>(),
}));

/**
 * Texts are kept by object identity, so a record altered in place would keep its old text and the
 * change would go untold. New contents need a new object from `recordFor`.
 */
const texts = new WeakMap<object, string>();

function textOf(record: Sent<Activity>): string {
  const text = texts.get(record) ?? JSON.stringify(record);
  texts.set(record, text);
  return text;
}

function noticeOf(player: Player, { ActId, notice }: ActivityPlan, { StartTime, EndTime }: Sent<Activity>) {
  if (!notice) return [];
  const { opens, ...pictures } = notice;
  const State = opens?.(player) ? NoticeState.ShowAndOpen : NoticeState.Show;
  return [{ ActiveId: ActId, State, StartDate: StartTime, EndDate: EndTime, ...pictures }];
}

function tellTasks(player: Player, ActId: number): void {
  const entry = runningEntry(player, ActId);
  // A task's own `Order`, if it has one, wins over its position.
  const Task = entry?.plan.tasks?.map((task, Order) => ({ Order, ...task }));
  player.send(ProtoId.S2CGetActTask_ID, { Tag: entry ? TAG.done : TAG.closed, ActId, Task });
}

function tellChanges(player: Player, IsAll = false): void {
  const state = session(player);
  const { told } = state;
  if (!told) return;
  const running = calendarOf(player).flatMap(({ plan, recordFor }) => {
    const record = recordFor(player);
    return record ? [{ plan, record, text: textOf(record) }] : [];
  });
  // The local `told` still holds the earlier map. If 1 and 2 were told, and now 2 is altered and 3
  // has started, then 1 is reported as ended, and 2 and 3 as changed.
  state.told = new Map(running.map(({ plan, text }) => [plan.ActId, text]));
  const ActIds = [...told.keys()].filter((id) => !state.told?.has(id));
  if (ActIds.length) player.send(ProtoId.S2CActivityEnd_ID, { ActIds });
  const changed = running.filter(({ plan, text }) => told.get(plan.ActId) !== text);
  const List = changed.map(({ record }) => record);
  // At login the list goes out even when it is empty.
  if (List.length || IsAll) player.send(ProtoId.S2CActivityList_ID, { List, IsAll });
  for (const { plan } of changed) if (state.followed.has(plan.ActId)) tellTasks(player, plan.ActId);
  const notices = changed.flatMap(({ plan, record }) => noticeOf(player, plan, record));
  if (notices.length) player.send(ProtoId.S2CActNotices_ID, { List: notices });
  const marked = running.filter(({ plan }) => plan.marked?.(player)).map(({ plan }) => plan.ActId);
  // No marks give an empty text, the same as the state set at login, so an empty first list isn't
  // sent.
  if (String(marked) !== state.marks) player.send(ProtoId.S2CCornerMarks_ID, { ActIds: marked });
  state.marks = String(marked);
}

/** The activity calendar: pushes what the features list under `activities` as it starts, changes and ends. */
export default feature({
  client: 's/m/activy',
  activities: groups,
  onLogin(player) {
    Object.assign(session(player), { told: new Map(), marks: '', followed: new Set() });
    tellChanges(player, true);
  },
  onLeave(player) {
    session(player).told = undefined;
  },
  afterChange: (player) => tellChanges(player),
  answers: {
    C2SGetActTask(player, { ActId }) {
      // An activity that doesn't run yet is followed as well, and its tasks are sent when it
      // starts.
      session(player).followed.add(ActId);
      tellTasks(player, ActId);
    },
  },
});
