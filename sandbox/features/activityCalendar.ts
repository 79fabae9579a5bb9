import { calendarOf, runningEntry } from '#sandbox/activity/activity';
import { feature, type Player, slice, TAG } from '#sandbox/services';
import { ProtoId } from '#types/proto';

/** What the client knows of each activity, and of the marks; nothing before the login. */
const session = slice(() => ({ told: undefined as Map<number, string> | undefined, marks: '' }));

function tellChanges(player: Player, IsAll = false): void {
  const state = session(player);
  const { told } = state;
  if (!told) return;
  const running = calendarOf(player).flatMap(({ plan, recordFor }) => {
    const record = recordFor(player);
    return record ? [{ plan, record, text: JSON.stringify(record) }] : [];
  });
  state.told = new Map(running.map(({ plan, text }) => [plan.ActId, text]));
  const ActIds = [...told.keys()].filter((id) => !state.told?.has(id));
  if (ActIds.length) player.send(ProtoId.S2CActivityEnd_ID, { ActIds });
  const List = running.filter(({ plan, text }) => told.get(plan.ActId) !== text).map(({ record }) => record);
  if (List.length || IsAll) player.send(ProtoId.S2CActivityList_ID, { List, IsAll });
  const marked = running.filter(({ plan }) => plan.marked?.(player)).map(({ plan }) => plan.ActId);
  if (String(marked) !== state.marks) player.send(ProtoId.S2CCornerMarks_ID, { ActIds: marked });
  state.marks = String(marked);
}

/** The activity calendar: pushes what the features list under `activities` as it starts, changes and ends. */
export default feature({
  onLogin(player) {
    Object.assign(session(player), { told: new Map(), marks: '' });
    tellChanges(player, true);
  },
  onLeave(player) {
    session(player).told = undefined;
  },
  afterChange: (player) => tellChanges(player),
  answers: {
    C2SGetActTask(player, { ActId }) {
      const entry = runningEntry(player, ActId);
      const Task = entry?.plan.tasks?.map((task, Order) => ({ Order, ...task }));
      player.send(ProtoId.S2CGetActTask_ID, { Tag: entry ? TAG.done : TAG.closed, ActId, Task });
    },
  },
});
