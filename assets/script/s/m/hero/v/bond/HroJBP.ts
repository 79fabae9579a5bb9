/*
 * Shows a bond's own attributes and the achievements its heroes reach with their combined stars.
 * draw first settles whether the bond is activated as a whole, then colours both lists by that,
 * the achievements also by their star count. Opening the window fetches the bond's data and puts
 * out the members' bond badges.
 */
import { Label, type Node } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { RDM } from '#s/m/redDot/RDM';
import { RedN } from '#s/m/redDot/RedN';
import { HeroM } from '../../HeroM';
import { HeroN } from '../../HeroN';
import { HERO_STATUS, HeroControl, heroBadge } from '../../ids';
import { setOfRow } from '../sets';
import { BondDialog } from './BondDialog';

const REACHED = '#12a710';
const AHEAD = '#808080';

/**
 * A row without an attribute set gives an empty list, never undefined, so callers can join or show
 * it directly.
 */
const linesOf = (row: { AttrId: number } | undefined) =>
  setOfRow(row)?.attrs.map(({ name, value }) => `${name} +${value}`) ?? [];

/** What a bond gives: its own attributes, and those of its achievements. */
export class HroJBP extends BondDialog {
  declare static readonly I: HroJBP | null;

  static Show(bondId = 0): void {
    UIMgr.I.showWinFSmall1<HroJBP>({ prefabName: 'p/m/hero/HroJBP', title: '羁绊' }, bondId);
  }

  static Close(): void {
    HroJBP.I?.colse();
  }

  tName!: Label;
  tState!: Label;
  role1!: Node;
  role2!: Node;
  role3!: Node;
  baseAtrr!: Node;
  spAtrr!: Node;

  /**
   * Opening counts as having seen the bond, so each member's lit badge is sent with 0. Badges that
   * are not lit cause no request.
   */
  protected askServer(): void {
    HeroN.I.cBondInfo(this.bondId);
    const badges = HeroM.I.gBondHeros(this.bondId).map((id) => heroBadge(id, HeroControl.bond));
    for (const badge of badges) if (RDM.I.isRed(badge)) RedN.I.c_C2SAnyRedPoint(badge, 0);
  }

  protected draw(): void {
    const { bondId } = this;
    const model = HeroM.I;
    const bond = Config.I.Cfg_HeroBond[bondId];
    // Fighting and idle bonds both count as whole; only the unactivated status does not.
    const isWhole = model.getBondStatus(bondId) !== HERO_STATUS.UNUSE;
    model.showThreeRole(this, bondId);
    this.tName.string = bond?.Name ?? '';
    this.tState.string = isWhole ? '羁绊属性已生效' : `激活${model.gBondNames(bondId)}后生效`;
    const lines = linesOf(bond);
    showEach(this.baseAtrr, lines, (cell, line, at) => {
      const label = Object.assign(cell, {
        name: `txt${at + 1}`,
        color: isWhole ? REACHED : AHEAD,
      });
      label.need('', Label).string = line;
    });

    // Members who are not owned drop out here and add no stars.
    const heroes = model.gBondHeros(bondId).flatMap((id) => model.gHero(id) ?? []);
    const stars = heroes.reduce((sum, { Quality, Star }) => sum + model.gAllStar(Quality, Star), 0);
    const feats = rowsOf(Config.I.Cfg_HeroBondAchieve).filter(({ BondId }) => BondId === bondId);
    showEach(this.spAtrr, feats, (row, feat) => {
      // Stars alone do not suffice: two heroes with enough of them still leave the achievement
      // unreached while the third is missing.
      const isReached = isWhole && stars >= feat.Count;
      row.need('name', Label).string = feat.Name;
      // With a Count of 10, 7 stars read (7/10), and 12 stars are capped to (10/10).
      row.need('need', Label).string = `三人共${feat.Count}星 (${Math.min(stars, feat.Count)}/${feat.Count})`;
      row.need('gain', Label).string = linesOf(feat).join('   ');
      row.need('gain').color = isReached ? REACHED : AHEAD;
      row.need('reached').active = isReached;
    });
  }
}
