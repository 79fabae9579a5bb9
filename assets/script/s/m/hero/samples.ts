import type { Samples } from '#m/ui/samples';
import { HeroM } from './HeroM';
import { HeroTab } from './ids';
import { HoBatA } from './v/bond/HoBatA';
import { HroCmb } from './v/bond/HroCmb';
import { HroJBP } from './v/bond/HroJBP';
import { HroSklShow } from './v/bond/HroSklShow';
import { HEqAward } from './v/equip/HEqAward';
import { HroBAT } from './v/grow/HroBAT';
import { HroSkl } from './v/grow/HroSkl';
import { HAward } from './v/HAward';
import { HeroMn } from './v/HeroMn';
import { HSaJBP } from './v/saint/HSaJBP';
import { HSaSkl } from './v/saint/HSaSkl';
import { SntSTp } from './v/saint/SntSTp';

const grown = (open: () => void) => ({ query: { veteran: 1, heroes: 1 }, open });
const onTab = (tab: HeroTab) => grown(() => HeroMn.Show(tab));
const SKILL = {
  name: '惊鸿一剑',
  iconId: 1,
  level: 2,
  type: 1,
  Desc: '对单个敌人造成190%伤害',
  NDesc: '',
  NLev: 0,
};

export default {
  HeroMn: onTab(HeroTab.hero),
  HeroMnNew: { query: { veteran: 1 }, open: () => HeroMn.Show(HeroTab.hero, 8) },
  HroLvl: onTab(HeroTab.level),
  HroGrd: onTab(HeroTab.grade),
  HroStr: onTab(HeroTab.star),
  HroSnt: onTab(HeroTab.saint),
  HroEqp: onTab(HeroTab.equipment),
  HroSkl: grown(() => HroSkl.Show(1, 1, HeroM.I.gSknExtState(1))),
  HoBatA: grown(() => HoBatA.Show(1)),
  HoBatANew: grown(() => HoBatA.Show(2)),
  HroBAT: grown(() => HroBAT.Show(1)),
  HroJBP: grown(() => HroJBP.Show(1)),
  HroCmb: grown(() => HroCmb.Show(undefined, 1)),
  HroSklShow: grown(() => HroSklShow.Show(10351)),
  HroSklShowMeteors: grown(() => HroSklShow.Show(10352)),
  HroSklShowThunder: grown(() => HroSklShow.Show(10353)),
  HSaSkl: grown(() => HSaSkl.Show(1)),
  HSaJBP: grown(HSaJBP.Show),
  SntSTp: grown(() => SntSTp.Show({ ...SKILL, skinExtInfo: HeroM.I.gSknExtState(1) })),
  HAward: grown(() => HAward.Show(2)),
  HEqAward: grown(() => HEqAward.Show(HeroM.I.gDefaultEquip(1)[0])),
} satisfies Samples;
