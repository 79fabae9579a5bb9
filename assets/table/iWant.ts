import type { Sample } from '#m/cfg/tables/index';
import { BagFn } from '#s/m/bag/ids';
import { ForgeFn } from '#s/m/eqpDev/ids';
import { ChargeFn } from '#s/m/exChag/ids';
import { WantFn } from '#s/m/iWant/ids';
import { MailFn } from '#s/m/mail/ids';
import { FUNCTION } from '#s/m/main/functionIds';
import { RankFn } from '#s/m/rank/ids';
import { RoleFn } from '#s/m/role/ids';
import { SkinFn } from '#s/m/skin/ids';
import { StageFn } from '#s/m/stage/ids';
import { CounterType, TaskType } from '#s/m/task/TaskType';
import { ITEM } from './items';
import { fn } from './rows';

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(WantFn.growthGuide, '变强')];

type Way = [name: string, stars: number, icon: string, fn: number, text: string, counter?: number, target?: number];

const SCORE = 10;
const WAYS: Way[][] = [
  [
    ['强化装备', 5, 'forge', ForgeFn.strengthen, '强化全身装备，战力稳步提升'],
    ['培养灵宠', 5, 'pet', FUNCTION.pet, '灵宠随你出战，越养越强'],
    ['坐骑进阶', 4, 'grade', FUNCTION.grade, '每进一阶，属性大涨，外形一新'],
    ['提升技能', 4, 'skill', RoleFn.skills, '技能等级越高，伤害越高'],
    ['镶嵌宝石', 3, 'gem', ForgeFn.inlay, '为装备镶上宝石，增加属性'],
    ['提升等级', 3, 'role', StageFn.stage, '升级可提升属性，开启新功能', CounterType.Level, 60],
    ['收集皮肤', 4, 'rank', SkinFn.partnerSkins, '激活坐骑的皮肤，永久增加属性'],
    ['战神皮肤', 4, 'rank', SkinFn.gradeSkins, '激活战神的皮肤，永久增加属性'],
  ],
  [
    ['挑战关卡', 5, 'stage', StageFn.stage, '击败首领，获得大量经验', CounterType.Stage, 30],
    ['快速挂机', 4, 'idle', StageFn.idle, '立即获得一段时间的挂机收益', CounterType.QuickGains, 3],
    ['日常历练', 4, 'task', FUNCTION.daily, '每日完成历练，领取丰厚奖励'],
    ['服用丹药', 2, 'bag', BagFn.items, '背包中的经验丹可直接服用'],
  ],
  [
    ['关卡掉落', 5, 'stage', StageFn.stage, '关卡首领会掉落装备', CounterType.StageWins, 10],
    ['讨伐首领', 5, 'boss', FUNCTION.bosses, '各路首领身怀高品质装备'],
    ['打造装备', 4, 'forge', ForgeFn.build, '集齐材料，亲手打造神兵'],
    ['熔炼装备', 3, 'bag', BagFn.smelt, '熔炼闲置装备，换取材料'],
  ],
  [
    ['挂机收益', 5, 'idle', StageFn.idle, '通关越多，每分钟的银两越多'],
    ['每日膜拜', 4, 'rank', RankFn.worship, '膜拜榜首，每日可得元宝'],
    ['仙玉兑换', 3, 'shop', ChargeFn.ingotExchange, '用仙玉兑换元宝'],
    ['查收邮件', 2, 'mail', MailFn.mail, '奖励与补偿会通过邮件送达'],
  ],
];

export const Cfg_IWantTask = WAYS.flatMap((ways, kind) =>
  ways.map(([Name, Star, Anim, ClientFuncId, Desc, CounterType = 0, Param = 0], at) => ({
    Id: 100 * (kind + 1) + at,
    Type: TaskType.TaskType_IWantTask,
    IWantType: kind + 1,
    Visable: 1,
    Order: at,
    Name,
    Star,
    Anim,
    ClientFuncId,
    Desc,
    CounterType,
    Param,
    TargetCount: Param,
    Prize: Param && SCORE,
  })),
) satisfies Sample<'Cfg_IWantTask_Data'>;

const GOALS = {
  初窥门径: 2000,
  小有所成: 5000,
  登堂入室: 12_000,
  炉火纯青: 30_000,
  出神入化: 80_000,
  登峰造极: 200_000,
};

export const Cfg_IWant = Object.entries(GOALS).map(([Note, Param], at) => ({
  Id: at + 1,
  Type: TaskType.TaskType_IWant,
  Note,
  CounterType: CounterType.FightValue,
  Param,
  TargetCount: Param,
  GetCondition: `战力达到${Param}`,
  Prize: `${ITEM.ingot}:${50 * (at + 1)}|${ITEM.silver}:${5 * Param}|${ITEM.forgeStone}:${10 * (at + 1)}`,
})) satisfies Sample<'Cfg_IWant_Data'>;
