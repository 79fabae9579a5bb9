/*
 * Shows one codex entry as a page: the beast kinds that belong to it, one at a time, together with
 * its activation, stars, attributes and next cost. Show puts the entry id on the new page, draw
 * reads the rest afresh from the config and the model, and the arrows just move an index and draw
 * again. The buttons send requests and change no state here, so what is drawn comes from the
 * model's records.
 */
import { type Label, type Node, RichText, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Items2String, numbersOf } from '#m/uts/itemTexts';
import { showRainBowStr } from '#m/uts/rainbow';
import { inGreen } from '#m/uts/tints';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { ItemNeed } from '#s/com/v/ItemNeed';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { upStarEvt } from '#s/m/skin/starRow';
import { HSLine, HSSkillType } from '../../../ids';
import { RahiPage } from '../../../v/RahiPage';
import { aptitudesOf, type Kind } from '../../figures';
import { HSM } from '../../HSM';
import { HSN } from '../../HSN';
import { codexCost } from '../../rules';
import { HSskIm } from '../com/HSskIm';
import { HsCtMap } from '../com/HsCtMap';

/**
 * The order matches the first three parameters of HSskIm.init, because drawKind spreads these
 * tuples straight into it.
 */
type Skill = [type: HSSkillType, id?: number, level?: number];

/** A codex entry: the best that its beasts can be, its activation and its stars. */
export class HSTJUp extends RahiPage {
  static Show(entryId: number): void {
    UIMgr.I.showPrefab('p/m/rahi/huanShou/HSTJUp', GmMgr.I.defaultUI, (node) =>
      Object.assign(node.need('', HSTJUp), { entryId }),
    );
  }

  tTitle!: Label;
  nAvatar!: Node;
  tName!: Label;
  iRarity!: Sprite;
  nChart!: Node;
  bLeft!: Node;
  bRight!: Node;
  /** The next kind is the last, which has the extra skills. */
  finalMark!: Node;
  nStars!: Node;
  power!: ZhanLiNode;
  nRanges!: Node;
  nSkills!: Node;
  attrs!: AttrBlock;
  bActive!: Node;
  nHint!: Node;
  nStep!: Node;
  nCosts!: Node;
  bStar!: Node;
  nFull!: Node;

  entryId = 0;

  protected readonly follows = [
    EId.On_TuJianList,
    EId.On_PhotoBookStar,
    EId.On_HSPhotoBookActive,
    EId.On_Bag_Item_Change,
  ];
  private index = 0;

  onLeft(): void {
    this.index--;
    this.draw();
  }

  onRight(): void {
    this.index++;
    this.draw();
  }

  onActive(): void {
    HSN.I.s_tuJianAct(this.entryId);
  }

  onStar(): void {
    const owned = HSM.I.codex.get(this.entryId);
    if (!owned) MsgToast.Show('图鉴未激活');
    else if (ensure(codexCost(Config.I, this.entryId, owned.Star))) HSN.I.s_tujianStar(this.entryId);
  }

  protected draw(): void {
    const model = HSM.I;
    const { Name = '', HSIds = '', BaseAttrId = 0 } = Config.I.Cfg_HS_PhotoBook[this.entryId] ?? {};
    // An id without a config row yields an empty array, which flatMap drops. The list therefore
    // has no holes, and its length can bound the arrows.
    const kinds = numbersOf(HSIds).flatMap((id) => model.gHSCfg(id) ?? []);
    this.tTitle.string = Name;
    // With three kinds, index 0 shows just the right arrow, index 1 shows both arrows and the
    // final mark, and index 2 shows just the left arrow.
    this.bLeft.active = this.index > 0;
    this.bRight.active = this.index < kinds.length - 1;
    this.finalMark.active = this.index === kinds.length - 2;
    if (kinds[this.index]) this.drawKind(kinds[this.index]);

    const owned = model.codex.get(this.entryId);
    const star = owned?.Star ?? 0;
    const isActive = Boolean(owned?.Active);
    const cost = codexCost(Config.I, this.entryId, star);
    // Gives the attributes at the current star and at one star more: star 2 leads to steps 2 and
    // 3.
    const [now, next] = [star, star + 1].map((step) =>
      AttrModel.GetAttributeTimes(BaseAttrId, model.gHSPhotoBookAttr(step)),
    );
    // An inactive entry previews the next step alone, so one without a record shows step 1. An
    // active entry shows its current step, with the next beside it as long as there is a cost to
    // reach it.
    this.attrs.show(isActive ? now : next, isActive && cost ? next : undefined);
    upStarEvt(star, this.nStars);
    this.power.show(owned?.Fv ?? 0);
    // A missing cost is taken to mean that no further star can be bought.
    this.nFull.active = !cost;
    this.nHint.active = !owned;
    // The states exclude one another: no record shows the hint, an inactive record the activation
    // button, and an active one the star step while a cost exists.
    this.bActive.active = Boolean(owned) && !isActive;
    this.nStep.active = isActive && Boolean(cost);
    if (isActive && cost) ItemNeed.ShowList(this.nCosts, Items2String(cost));
    RedDot.add1(this.bStar, null, model.canRaiseEntry(this.entryId));
  }

  private drawKind(kind: Kind): void {
    const model = HSM.I;
    model.showAni(this.nAvatar, kind.Id);
    showRainBowStr(kind.Name, this.tName, kind.Quality);
    model.showHsRarity(this.iRarity, kind.Rarity);
    HsCtMap.Show(this.nChart, kind.Id);
    showEach(this.nRanges, aptitudesOf(kind.Rarity), (line, { Nick, Min, Max }) => {
      line.need('text', RichText).string = `${Nick} ${inGreen(`${Min}-${Max}`)}`;
    });

    const { pasSkills = [] } = model.gTJSkillList(kind) ?? {};
    // The list starts with the active skill at the level reached at the highest evolution, then
    // has one cell for each skill the kind can learn. If it can learn four and two are listed, the
    // last two get no id and are drawn as empty slots.
    const skills: Skill[] = [
      [
        HSSkillType.active,
        model.gHsActiveSkill(kind, HSLine.evolution).id,
        model.gJHSkillUpLev(model.gElevMaxLev(), HSLine.evolution),
      ],
      ...Array.from(
        { length: model.gHsMaxStudyCount(kind) },
        (_, at): Skill => [pasSkills[at]?.zs ? HSSkillType.exclusive : HSSkillType.learnt, pasSkills[at]?.id],
      ),
    ];
    const superLevel = model.gJHSkillUpLev(model.gMaxEvolutionLev(), HSLine.superEvolution);
    // Reads the arrow that draw has just set, so draw must set bRight before it calls drawKind.
    const isLast = !this.bRight.active;
    if (isLast && kind.SuperEvolutionSkills && superLevel)
      skills.push([HSSkillType.superEvolution, kind.SuperEvolutionSkills, superLevel]);
    if (kind.ReturnHpSkillId) skills.push([HSSkillType.returnHp, kind.ReturnHpSkillId]);
    showEach(this.nSkills, skills, (slot, skill) => slot.need('HSskIm', HSskIm).init(...skill));
  }
}
