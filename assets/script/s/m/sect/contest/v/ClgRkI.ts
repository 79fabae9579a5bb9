import { Config } from '#m/cfg/Config';
import { ConvertNum } from '#m/uts/numbers';
import { levelText } from '#m/uts/packedNumbers';
import type { SectRankEntry } from '#types/proto';
import { JOB_TITLES } from '../../ids';
import { SectRow } from '../../zongm/v/SectRow';
import { postOfPlace } from '../rules';

export enum RankKind {
  plain = 1,
  withPosts,
}

/** A place of the damage ranking. */
export class ClgRkI extends SectRow {
  setData(entry: SectRankEntry | null | undefined, index: number, hasData: boolean, kind: RankKind): void {
    if (!entry || !hasData) return void this.draw(index);
    const post = index === 0 ? '候选人' : JOB_TITLES[postOfPlace(Config.I, index)];
    const detail = `${levelText(entry.Level)}　战力 ${ConvertNum(entry.Fv)}`;
    const value = `伤害 ${ConvertNum(entry.HurtVal)}`;
    this.draw(index, { ...entry, userId: entry.UserId, detail, value, note: kind === RankKind.withPosts ? post : '' });
  }
}
