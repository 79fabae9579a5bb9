import { act, type Label, type Node, type Sprite } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { setSprite } from '#m/uts/sprites';
import { showSkinFigure } from '#s/com/v/skinFigure';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { RDM } from '#s/m/redDot/RDM';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { badgesOf } from '../badges';
import { FayBoyM } from '../FayBoyM';
import { FayBoyFn, Growth, LockUnit, Sex, SkillCellKind } from '../ids';
import { demandOwned, openSkins } from '../opening';
import { FyBySk } from './com/FyBySk';

const SEXES = [Sex.boy, Sex.girl];
export const FRONT = { x: 0, y: 150, opacity: 255, scale: 1 };
export const BEHIND = { x: 190, y: 205, opacity: 170, scale: 0.72 };
const SWITCH_SECONDS = 0.3;
const MODES = {
  [Growth.level]: { title: 'font_jichujineng', kind: SkillCellKind.level, unit: LockUnit.level },
  [Growth.stage]: { title: 'font_tianfujineng', kind: SkillCellKind.stage, unit: LockUnit.stage },
};

const skinOf = (sex: Sex) => GradeM.I.gSInfo(FayBoyM.I.gSkinId(sex), true);

/** The upper part of the upgrade page: the boy and the girl, and the chosen one's name, power and skills. */
export class FyByTp extends CmpBse {
  /** The boy's and the girl's places. Each has the children "NodeChange/figure", "noAct" and "canAct". */
  Anim: Node[] = [];
  zhanNd!: ZhanLiNode;
  nameLb!: Label;
  jieLb!: Label;
  levLb!: Label;
  skilSp!: Sprite;
  skillNd!: Node;
  zhSkNd!: FyBySk;

  private sex = Sex.boy;
  private mode = Growth.level;
  private bCanClkAni = true;

  private get chosenId(): number {
    return FayBoyM.I.getMorenPartner(this.sex);
  }

  override onLoad(): void {
    const ofSkins = [EId.On_Skin_SkinUp, EId.On_S2CWearSkin, EId.On_S2CDropSkin, EId.On_SkinExtChange];
    this.addEach([EId.On_FayBoyUP, EId.On_GetPartner, EId.On_UnlockNewPartner, ...ofSkins], this.stUI);
    this.addE(EId.On_RedDot_State_Change, this.RedChange);
  }

  stData(mode: Growth): void {
    this.mode = mode;
    FayBoyM.I.uPartnerId = this.chosenId;
    this.stUI();
  }

  onBoy(): void {
    this.choose(Sex.boy);
  }

  onGirl(): void {
    this.choose(Sex.girl);
  }

  onSkin(): void {
    if (OpenLmtM.CalcLimit(FayBoyFn.boySkins) && demandOwned(this.chosenId, '需请先激活')) openSkins(this.chosenId);
  }

  private choose(sex: Sex): void {
    if (!this.bCanClkAni || sex === this.sex) return;
    this.sex = sex;
    this.stData(this.mode);
    E.I.onE(EId.On_FayBoySel, this.chosenId);
    this.moveAni();
  }

  private stUI(): void {
    const model = FayBoyM.I;
    const id = this.chosenId;
    const { S = 0, L = 0 } = model.owned(id) ?? {};
    this.nameLb.string = [...(model.gPartnerCfg(id)?.Name ?? '')].join('\n');
    this.jieLb.string = `${S}阶`;
    this.levLb.string = `${L}级`;
    setSprite(this.skilSp, `i/m/fayBoy/${MODES[this.mode].title}`);
    this.zhanNd.show(model.gLvGdFv(this.mode, id));
    this.stAni();
    this.RedChange();
    this.stSkill();
  }

  private stAni(): void {
    for (const [at, sex] of SEXES.entries()) {
      const skin = skinOf(sex);
      if (skin) showSkinFigure(this.Anim[at].need('NodeChange/size/figure'), FuncType.FairyBoy, skin);
    }
  }

  private stSkill(): void {
    const model = FayBoyM.I;
    const skin = skinOf(this.sex);
    const { kind, unit } = MODES[this.mode];
    const levelled = this.mode === Growth.level ? skin : undefined;
    const passive = levelled && model.gFayPassiveSkill(levelled);
    const skills = [...(model.gPartnerSk(this.chosenId, this.mode) ?? []), ...(passive ? [passive] : [])];
    showEach(this.skillNd, skills, (row, skill) => {
      const cell = row.need('', FyBySk);
      cell.stType(kind, unit);
      cell.stData(skill, true, true, levelled?.goldCInfo);
    });
    this.zhSkNd.stType(SkillCellKind.mainSkill, LockUnit.stage);
    this.zhSkNd.stData(model.gSkillBySkin(model.gSkinId(this.sex)).at(0), true, true, skin?.goldCInfo);
  }

  private RedChange(): void {
    for (const [at, sex] of SEXES.entries()) {
      const isOwned = Boolean(FayBoyM.I.owned(FayBoyM.I.getMorenPartner(sex)));
      const isReady = !isOwned && RDM.I.isRed(badgesOf(sex).activate);
      const light = this.Anim[at].need('canAct/light');
      this.Anim[at].need('canAct').active = isReady;
      this.Anim[at].need('noAct').active = !isOwned && !isReady;
      if (isReady) loopOn(light, 'e/fayBoy/kejihuo');
      else emptyHolder(light);
    }
  }

  private moveAni(): void {
    this.bCanClkAni = false;
    for (const [at, holder] of this.Anim.entries()) {
      const isChosen = SEXES[at] === this.sex;
      const { x, y, opacity, scale } = isChosen ? FRONT : BEHIND;
      holder.zIndex = Number(isChosen);
      holder.runAction(act.parallel(act.moveTo(SWITCH_SECONDS, x, y), act.scaleTo(SWITCH_SECONDS, scale)));
      holder.need('NodeChange').runAction(act.fadeTo(SWITCH_SECONDS, opacity));
    }
    this.after(1000 * SWITCH_SECONDS, () => {
      this.bCanClkAni = true;
    });
  }
}
