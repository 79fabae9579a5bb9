import { ActFn } from '#s/m/activy/ids';
import { PetMasterKind } from '#s/m/newAct/petMst/ids';
import { TaskState } from '#s/m/task/TaskType';
import { TIMED } from '#sandbox/activity/timedDays';
import { activity, feature, GROUP, type Player, taskOf } from '#sandbox/services';
import { Cfg_PetMaster, GROUP_TASKS, PET_MASTER, PetCounter } from '#table/petMaster';
import { fightersOf, petsOf } from './pets';

const DAYS = { ...TIMED.challenge, functionId: ActFn.activities };
const groups = Cfg_PetMaster.map(({ ActId = 0, GroupName = '' }, at) =>
  activity({
    ...DAYS,
    ActId,
    Type: PetMasterKind.group,
    Name: GroupName,
    container: PET_MASTER,
    Order: at + 1,
    when: (player) => at === 0 || claimedIn(player, at - 1) === GROUP_TASKS[at - 1].length,
    tasks: GROUP_TASKS[at],
  }),
);

/** How many of the group's first tasks are claimed, or of all. */
function claimedIn(player: Player, group: number, among?: number): number {
  const list = groups[group]?.taskList;
  const tasks = list?.rows(player).slice(0, among) ?? [];
  return tasks.filter((row) => list && taskOf(player, list, row).S === TaskState.Claimed).length;
}

/** The grand prize asks for the other tasks of its group. */
const gauges = Object.fromEntries(
  GROUP_TASKS.map((tasks, at) => {
    const others = tasks.length - 1;
    return [tasks[others].CounterType, (player: Player) => claimedIn(player, at, others)];
  }),
);

/** Nine groups of tasks about pets; a group opens when the one before is cleared. */
export default feature({
  client: 's/m/newAct/petMst',
  activities: [
    activity({ ...DAYS, ActId: PET_MASTER, Type: PetMasterKind.window, Name: '御宠大师', container: GROUP.more }),
    ...groups,
  ],
  gauges: {
    ...gauges,
    [PetCounter.owned]: (player) => petsOf(player).length,
    [PetCounter.levels]: (player) => petsOf(player).reduce((sum, { L }) => sum + L, 0),
    [PetCounter.fighting]: (player) => fightersOf(player).length,
  },
});
