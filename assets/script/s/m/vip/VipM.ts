import { clamp } from '#engine';
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { isToday } from '#m/uts/calendar';
import { numbersOf } from '#m/uts/itemTexts';
import { LAST_PLAIN_VIP } from '#m/uts/numbers';
import { single } from '#m/uts/single';
import { DayGift, PrivilegeType, TierEdge } from './kinds';

export interface Privilege {
  /** Holds "{0}" where `param` goes. */
  desc: string;
  /** -1: there is none, and the placeholder is dropped. */
  param: number;
  type: PrivilegeType;
}

/** 0 where the level does not have it. The last value of the row holds for all higher levels. */
function valueAt({ Values }: Row<'Cfg_VIP_Privilege_Data'>, level: number): number {
  const values = numbersOf(Values);
  return values[Math.min(level, values.length - 1)] ?? 0;
}

/** The rules of the VIP levels, and which of their prizes the role has claimed. */
export class VipM {
  static get I(): VipM {
    return single(VipM);
  }

  get maxVip(): number {
    return rowsOf(Config.I.Cfg_VIP_Data).at(-1)?.VIPLevel ?? 0;
  }

  gIsMaxLv(level: number): boolean {
    return level >= this.maxVip;
  }

  gVCfg(level: number) {
    return Config.I.Cfg_VIP_Data[level];
  }

  /** "VIP3", "SVIP1". */
  gVipS(level: number): string {
    return `${level > LAST_PLAIN_VIP ? 'SVIP' : 'VIP'}${this.getSelVip(level)}`;
  }

  /** All the experience that it takes to reach the level. */
  gNExp(level: number): number {
    return this.gVCfg(level)?.Exp ?? 0;
  }

  /** The stage whose clearing also brings the level. */
  gStage(level: number): number {
    return this.gVCfg(level)?.Stage ?? 0;
  }

  /** -1 in the VIP tier. */
  gSvip(level: number): number {
    return level > LAST_PLAIN_VIP ? level - LAST_PLAIN_VIP : -1;
  }

  /** The level's number within its tier. */
  getSelVip(level: number): number {
    return level > LAST_PLAIN_VIP ? level - LAST_PLAIN_VIP : level;
  }

  getULv(): { VIP: number; SVIP: number } {
    const { VipLevel } = RoleM.I.d;
    return { VIP: Math.min(VipLevel, LAST_PLAIN_VIP), SVIP: Math.max(0, VipLevel - LAST_PLAIN_VIP) };
  }

  /** What announces a level: its badge, and the font of its number. */
  artOf(level: number): { badge: string; figures: string } {
    return level > LAST_PLAIN_VIP
      ? { badge: 'i/m/vip/img_svip', figures: 'f/vip/svipUpFont' }
      : { badge: 'i/m/vip/img_vip', figures: 'f/vip/vipUpFont' };
  }

  /** The next level may be announced in a moment. */
  fetchNextArt(): void {
    const { badge, figures } = this.artOf(RoleM.I.d.VipLevel + 1);
    ResMgr.I.getSpriteFrame(badge);
    ResMgr.I.getFont(figures);
  }

  /** Moves a level by a step, within the tier. */
  setLv(isSvip: boolean, level: number, step = 0): [level: number, edge: TierEdge] {
    const [first, last] = isSvip ? [LAST_PLAIN_VIP + 1, this.maxVip] : [1, LAST_PLAIN_VIP];
    const moved = clamp(level + step, first, last);
    if (moved === first) return [moved, TierEdge.First];
    return [moved, moved === last ? TierEdge.Last : TierEdge.Inside];
  }

  /** The privileges of a level: the highlighted, the new, the improved, the rest. */
  gVDesc(level: number): Privilege[] {
    const rank = ({ type }: Privilege) => (type === PrivilegeType.Highlighted ? -1 : type);
    return Config.I.Cfg_VIP_Privilege_Data.flatMap((row) => {
      const before = valueAt(row, level - 1);
      const param = valueAt(row, level);
      if (!param) return [];
      const whenNew = row.Highlight ? PrivilegeType.Highlighted : PrivilegeType.New;
      const whenKnown = param === before ? PrivilegeType.Kept : PrivilegeType.Improved;
      return { desc: row.Desc, param, type: before ? whenKnown : whenNew };
    }).sort((a, b) => rank(a) - rank(b));
  }

  hadGP(level: number): boolean {
    return RoleM.I.UserVIPPrize.includes(level);
  }

  uHadGp({ VIPLevel }: { VIPLevel: number }): void {
    if (!this.hadGP(VIPLevel)) RoleM.I.setUserVIPPrize([...RoleM.I.UserVIPPrize, VIPLevel]);
  }

  /** Whether a level's prize waits in that tier. */
  getUnGetP(isSvip: boolean): boolean {
    return rowsOf(Config.I.Cfg_VIP_Data).some(({ VIPLevel, Prize }) => {
      const isReached = VIPLevel <= RoleM.I.d.VipLevel;
      return isReached && Prize && VIPLevel > LAST_PLAIN_VIP === isSvip && !this.hadGP(VIPLevel);
    });
  }

  dayGiftState(): DayGift {
    const { VipLevel, VipDayGiftTime } = RoleM.I.d;
    if (VipLevel <= LAST_PLAIN_VIP) return DayGift.None;
    return VipDayGiftTime && isToday(VipDayGiftTime) ? DayGift.Claimed : DayGift.Claimable;
  }
}
