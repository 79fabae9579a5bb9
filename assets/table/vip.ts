import type { Sample } from '#m/cfg/tables/index';
import { LAST_PLAIN_VIP } from '#m/uts/numbers';
import { FuncType } from '#s/m/grade/FuncType';
import { SkinFn } from '#s/m/skin/ids';
import { PSYCHIC_VIP } from './grade';
import { ITEM } from './items';
import { range } from './rows';
import { Cfg_Skin } from './skin';
import { QUICK_GAINS_SOLD } from './stage';

const YUAN = [6, 30, 68, 128, 300, 600, 1000, 2000, 3500, 5000, 8000, 12_000, 20_000];
/** The stages that bring the first levels to who pays nothing. */
const STAGES = [20, 40, 60];
/** The prizes are skins of these types in turn, each with the `PrizeType` that draws it. */
const SHOWCASES = [
  [FuncType.Weapon, 5],
  [FuncType.Horse, 3],
  [FuncType.Wing, 4],
  [SkinFn.fashion, 2],
];

/** By level, from 1. */
export const SHOWN_SKINS = YUAN.map((_, at) => {
  const [type, PrizeType] = SHOWCASES[at % SHOWCASES.length];
  return { PrizeType, skin: Cfg_Skin.filter(({ Type }) => Type === type)[2 + Math.floor(at / SHOWCASES.length)] };
});

export const Cfg_VIP: Sample<'Cfg_VIP_Data'> = YUAN.map((Exp, at) => {
  const level = at + 1;
  const svip = level - LAST_PLAIN_VIP;
  const { PrizeType, skin } = SHOWN_SKINS[at];
  return {
    VIPLevel: level,
    VIPName: svip > 0 ? `SVIP${svip}` : `VIP${level}`,
    Exp,
    Stage: STAGES[at] ?? 0,
    Prize: `${skin.UnlockItem}:1|${ITEM.ingot}:${200 * level}|${ITEM.silver}:${50_000 * level}|${ITEM.goldChest}:${level}`,
    DayPrize: svip > 0 ? `${ITEM.jade}:${50 * svip}|${ITEM.ingot}:${500 * svip}|${ITEM.goldPill}:${svip}` : '',
    PrizeType,
    PrizeResId: skin.AnimId,
    NamePic: String(level),
    isShowFv: 1,
    PgCount: 4,
  };
});

/** Each level has its own blessing, which takes the place of the one before. */
const blessingOf = (level: number) => ({
  Desc: '获得仙尊庇佑，生命提升{0}%',
  Values: [...range(level).fill(0), level, 0].join('|'),
  Highlight: 1,
});

/** A privilege without a number, from that level on. */
const from = (level: number) => [...range(level).fill(0), -1].join('|');

export const Cfg_VIP_Privilege: Sample<'Cfg_VIP_Privilege_Data'> = [
  ...YUAN.map((_, at) => blessingOf(at + 1)),
  { Desc: '每日可购买快速挂机{0}次', Values: [0, ...QUICK_GAINS_SOLD.slice(1)].join('|') },
  { Desc: '开启坐骑通灵{0}', Values: from(PSYCHIC_VIP), Highlight: 1 },
  { Desc: '每日可领取SVIP礼包{0}', Values: from(LAST_PLAIN_VIP + 1), Highlight: 1 },
];
