import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { canPay } from '#s/m/bag/costs';
import { RId } from '#s/m/redDot/RId';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';
import type { Feature } from '#s/reg/Feature';
import { MarryBadge, MarryFn, MarryTab, RewardStatus, TokenView, WedSkill } from './ids';
import { MarryM, type WedTaskEntry } from './MarryM';
import { MarryN } from './MarryN';
import { ringValues } from './rules';
import { hasTokenWork, intimacyStep, ringStep, roomStep, skillStep, skillsOf } from './steps';

function badges() {
  const model = MarryM.I;
  const leaf = (id: number, parent: number, fn: MarryFn, when: () => boolean, ...on: readonly string[]) => ({
    id,
    parent,
    // The tasks are for single players, too.
    when: () => (fn === MarryFn.tasks || model.isBound()) && OpenLmtM.isOpen(fn) && when(),
    on: [EId.On_Marry_State, EId.On_Role_LevelUp, ...on],
  });
  const bag = EId.On_Bag_Item_Change;
  const ring = EId.On_Marry_RingUp;
  const token = EId.On_WeddingToken;
  const hasPrize = ([first]: WedTaskEntry[]) =>
    first !== undefined && TaskData.I.GetTaskByIdType(first.reward.Type, first.reward.Id)?.State === TaskState.Done;
  const hasReward = () => model.getIntimacyLevReward(intimacyStep().level)[0]?.status === RewardStatus.claimable;
  const hasSkillWork = () =>
    [WedSkill.common, WedSkill.exclusive].some((type) => skillsOf(type).some((each) => skillStep(type, each).isReady));
  const hasUsedRing = () =>
    model.getCanGMRing()[0]?.State > 0 && Boolean(model.M_Ring_Info && ringValues(model.M_Ring_Info).GM_Cfg);
  const hasToken = (view: TokenView) => () => model.getTokenList().some((entry) => hasTokenWork(entry, view));
  /** Without the partner, only a run that has a record can be had. */
  const hasRun = () => model.runsLeft() > 0 && (model.state.PartnerOnline > 0 || model.state.InsMaxStage > 0);
  const hasHouseWork = () => roomStep().isReady || canPay(roomStep().gearCost);
  const home = RId.Marry_Sign_Mar;
  const ringTab = RId.Marry_Sign_Ring;
  const tokenTab = RId.Marry_Sign_XinW;
  const tasks = MarryBadge.Marry_Tasks;
  return [
    ...[home, ringTab, tokenTab].map((id) => ({ id, parent: RId.Marry_Icon })),
    { id: tasks, parent: home },
    leaf(MarryBadge.Marry_Intimacy, home, MarryFn.marry, () => intimacyStep().isReady, bag, EId.On_Marry_Intimacy),
    leaf(MarryBadge.Marry_IntimacyReward, home, MarryFn.marry, hasReward, EId.On_Marry_Intimacy),
    leaf(RId.Marry_DayTask, tasks, MarryFn.tasks, () => hasPrize(model.getWedDayTask()), EId.On_Task_Change),
    leaf(RId.Marry_OneTask, tasks, MarryFn.tasks, () => hasPrize(model.getWedonceTask()), EId.On_Task_Change),
    leaf(MarryBadge.Marry_RingLevel, ringTab, MarryFn.ring, () => ringStep().isReady, bag, ring),
    leaf(MarryBadge.Marry_RingSkill, ringTab, MarryFn.ringSkills, hasSkillWork, bag, ring),
    leaf(MarryBadge.Marry_RingGM, ringTab, MarryFn.ring, hasUsedRing, EId.On_Marry_checkRing, ring),
    leaf(MarryBadge.Marry_Instance, ringTab, MarryFn.marry, hasRun, EId.On_S2CPartnerOnline),
    leaf(MarryBadge.Marry_TokenLevel, tokenTab, MarryFn.token, hasToken(TokenView.level), bag, token),
    leaf(MarryBadge.Marry_TokenGrade, tokenTab, MarryFn.tokenGrades, hasToken(TokenView.grade), bag, token),
    leaf(RId.Marry_Sign_House, RId.Marry_Icon, MarryFn.house, hasHouseWork, bag, EId.On_Marry_Room),
  ];
}

const toTab = (tab: MarryTab) => () => Views.MarPan.Show(tab);

export default {
  models: () => MarryM.I,
  packets: () => MarryN.I,
  badges,
  routes: {
    [MarryFn.entrance]: toTab(MarryTab.home),
    [MarryFn.marry]: toTab(MarryTab.home),
    [MarryFn.ring]: toTab(MarryTab.ring),
    [MarryFn.ringSkills]: toTab(MarryTab.ring),
    [MarryFn.token]: toTab(MarryTab.token),
    [MarryFn.tokenGrades]: () => Views.MarPan.Show(MarryTab.token, 1),
    [MarryFn.house]: toTab(MarryTab.house),
    [MarryFn.tasks]: () => Views.MarTsk.Show(),
    [MarryFn.instance]: () => Views.MrBatP.Show(),
  },
} satisfies Feature;
