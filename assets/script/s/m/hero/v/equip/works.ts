/** Forging, strengthening and refining a hero's part: what each shows, and what its buttons do. */
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { getRainBowStrQ } from '#m/uts/rainbow';
import { CEquipM } from '#s/com/equip/CEquipM';
import { CEquipN } from '#s/com/equip/CEquipN';
import { ensure } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import type { EquipData } from '#types/proto';
import { HeroM } from '../../HeroM';
import { HERO_PARTS } from '../../ids';
import type { AttrNextInfo } from '../AttrNextInfo';
import { setOfRow } from '../sets';

export interface Target {
  heroId: number;
  part: number;
  /** Nothing while the part is empty. */
  piece?: EquipData;
}

export interface Offer {
  /** Nothing where a piece must be forged first. */
  effect?: Partial<AttrNextInfo>;
  /** An item list; nothing at the top. */
  cost?: string;
  /** The strengthening level that the step asks for. */
  limit?: number;
  progress?: [exp: number, full: number];
}

export interface Work {
  offer(target: Target): Offer;
  /** `atOnce` is the second button. */
  perform(target: Target, atOnce: boolean): void;
}

const { Hero } = FuncType;
const itemOf = (itemId = 0) => Config.I.GetCfgItem(itemId);
const titled = (text: string, value = '') => `<color=#F3F049>${text}</c>${value && `<color=#46FF69>${value}</c>`}`;

function nameOf(itemId = 0): string {
  const { Name = '', Quality = 0 } = itemOf(itemId) ?? {};
  return getRainBowStrQ(`【${Name}】`, Quality);
}

const forge: Work = {
  offer({ heroId, part, piece }) {
    if (!piece) {
      const first = HeroM.I.gDefaultEquip(heroId)[part - 1];
      const effect = { nextAttr: setOfRow(itemOf(first)), unactiveTitle: nameOf(first) };
      return { effect, cost: HeroM.I.gMakingCost(heroId, part) };
    }
    const next = CEquipM.I.gNextQEquip(Hero, heroId, piece.ItemId);
    const effect = {
      currAttr: setOfRow(itemOf(piece.ItemId)),
      curTitle: nameOf(piece.ItemId),
      ...(next && { nextAttr: setOfRow(itemOf(next.ItemId)), nextTitle: nameOf(next.ItemId) }),
    };
    return { effect, cost: next?.CostItem, limit: next?.StrengthSLev };
  },
  perform(target) {
    const { heroId, part, piece } = target;
    if (!HeroM.I.gHero(heroId)) return MsgToast.Show('英雄未激活');
    if (!ensure(forge.offer(target).cost, showSources)) return;
    if (piece) CEquipN.I.cQuality(piece.SItemId, Hero, heroId);
    else CEquipN.I.cCompose(HeroM.I.gDefaultEquip(heroId)[part - 1], Hero, heroId);
  },
};

const strengthen: Work = {
  offer({ heroId, part, piece }) {
    const level = piece?.SL ?? 0;
    const [now, next] = [level, level + 1].map((each) => CEquipM.I.gSth(each, part, Hero, heroId));
    const effect = piece && {
      currAttr: setOfRow(level ? now : undefined),
      nextAttr: setOfRow(next),
      curTitle: titled('当前强化：', `${level}级`),
      nextTitle: titled('下一等级：', `${level + 1}级`),
      unactiveTitle: titled('【1级效果】'),
    };
    return { effect, cost: next?.NeedItem };
  },
  perform(target, atOnce) {
    const { heroId, part, piece } = target;
    if (!piece) return MsgToast.Show('尚未穿戴此装备');
    const least = CEquipM.I.gMinStren(Hero, heroId, HERO_PARTS.length);
    const cost = atOnce ? least && { id: least.i, num: least.n } : strengthen.offer(target).cost;
    if (!ensure(cost, showSources)) return;
    if (atOnce) CEquipN.I.cOKLvUp(Hero, heroId);
    else CEquipN.I.cLvUp(part, Hero, heroId);
  },
};

const refine: Work = {
  offer({ heroId, part, piece }) {
    const cost = `${HeroM.I.refineItem}:1`;
    if (!piece) return { cost };
    const [now, next] = [piece.RL, piece.RL + 1].map((each) => CEquipM.I.gJLCfg(each, part, Hero, heroId));
    const name = itemOf(piece.ItemId)?.Name ?? '';
    const effect = {
      currAttr: setOfRow(now),
      nextAttr: setOfRow(next),
      unactiveTitle: titled('【+1效果】'),
      curTitle: titled(name, `+${piece.RL}`),
      nextTitle: titled(name, `+${piece.RL + 1}`),
    };
    return next ? { effect, cost, limit: next.StrengthSLev, progress: [piece.RLExp, next.MaxExp] } : { effect };
  },
  perform(target, atOnce) {
    const { heroId, part, piece } = target;
    const { cost, limit = 0 } = refine.offer(target);
    if (!piece) MsgToast.Show('尚未穿戴此装备');
    else if (piece.SL < limit) MsgToast.Show(`当前装备强化等级需要达到${limit}`);
    else if (ensure(cost, showSources)) CEquipN.I.cRefine(part, atOnce ? 2 : 1, Hero, heroId);
  },
};

/** In the order of the tabs. */
export const WORKS = [forge, strengthen, refine];
