import { Label, type Node, type Sprite, type TouchEvent, type Vec2 } from '#engine';
import { Config, type Keyed } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { num2Word } from '#m/uts/numbers';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { CommonNet } from '#s/com/CommonNet';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SkillIcon } from '#s/uts/SkillIcon';
import type * as msg from '#types/proto';
import { Msg } from '#types/proto';
import { STAR_ART, STAR_REPORT, STARTYPE, StarSkillType } from '../ids';
import { RINGS, type StarLevels, starBadge, totalOf } from '../rules';
import { XTM } from '../XTM';
import { XTN } from '../XTN';
import { setOf } from './reports';
import type { StarField } from './StarField';
import { StarPosInfo } from './StarPosInfo';
import { StarSkillChoice } from './StarSkillChoice';
import { StarTotal } from './StarTotal';
import { StrCPn } from './StrCPn';
import { StrSkTp } from './StrSkTp';

/** A kind with fewer shows what is still to come. */
const FEWEST_GEARS = 3;

type Args = [type?: number, gear?: number, reply?: msg.S2CStarInfoByType];

function ringPoint(pos: number): Vec2 | undefined {
  const ring = RINGS.find(({ posBase, count }) => pos >= posBase && pos <= posBase + count);
  if (!ring) return undefined;
  const turn = (2 * Math.PI * (pos - ring.posBase - 1)) / ring.count;
  return { x: ring.radius * Math.sin(turn), y: ring.radius * Math.cos(turn) };
}

/** The star chart's window: a tab for each kind, and a ring of positions for each of its gears. */
export class StarPan extends WinBig {
  declare static readonly I: StarPan | null;

  static Show(type: number, gear: number): void {
    const open = StarPan.I;
    if (!open?.serGearInfo[type]?.[gear]) XTN.I.gGearInfoByType(type, gear);
    else if (open.mapLockState(type, gear)?.lock) XTM.I.sayLocked(type, gear);
    else UIMgr.I.showWindowFrameBig<StarPan>({ prefabName: UI_PH.StarPan }, type, gear);
  }

  bg_gear!: Sprite;
  btn_superStar!: Node;
  btn_Show!: Node;
  btn_Hide!: Node;
  btn_addSkill!: Node;
  /** With a tab for each gear. */
  tab_bar!: Node;
  P_Circle!: StarField;
  fvNd!: ZhanLiNode;
  kindLab!: Label;
  currLvLab!: Label;
  skillBox!: Node;
  sltSkBg!: Node;
  sltSkSp!: Sprite;
  labSkName!: Label;
  attrTip!: Node;
  attrBox!: AttrBlock;

  private _sltType = 0;
  private _sltGear = 0;
  private _sltMapId = 0;
  /** By kind and gear. */
  private readonly serGearInfo: Keyed<Keyed<msg.StarGearRecord>> = {};
  /** By kind. */
  private readonly serSkillInfo: Keyed<msg.StarSkill[]> = {};
  /** By map. */
  private readonly starInfoMap: Keyed<StarLevels> = {};

  override init(args: Args): void {
    this.P_Circle.pointOf = ringPoint;
    this.addE(EId.On_S2CStarInfoByType, this.onGears);
    this.addE(EId.On_StarMapData, (records, mapId, _type) => this.onMap(records, mapId));
    this.addE(EId.On_StarPosLevUp, this.onRaised);
    this.addE(EId.On_S2CSelectStarSkill, this.onChosen);
    this.addE(EId.On_S2CAttrInfo, this.onReport);
    for (const [tab, type] of XTM.I._idxToType.entries()) {
      this.winframe.showTab(tab, XTM.I.gearsOf(type).length > 0);
      RedDot.Add(starBadge(type), this.winframe.btns[tab]);
    }
    RedDot.Add(RId.StarRoad_SuperStar, this.btn_superStar);
    this.changeTab(0, args);
  }

  override changeTab(tab = 0, [type = XTM.I.idxToType(tab), gear = 1, reply]: Args = []): void {
    super.changeTab(XTM.I.typeToIdx(type));
    if (reply) this.takeIn(reply);
    XTN.I.gGearInfoByType(type);
    this.openGear(type, gear);
    for (const [at, node] of this.tab_bar.children.entries()) RedDot.Add(starBadge(type, at + 1), node);
  }

  /** The server's word holds over the table's condition. */
  mapLockState(type: number, gear: number): { lock: boolean; tip: string } | undefined {
    const gears = Config.I.Cfg_StarLock[type];
    if (!gears) return undefined;
    const row = gears[gear];
    const record = this.serGearInfo[type]?.[gear];
    if (record?.Status) return { lock: false, tip: '' };
    const tip = row ? XTM.I.lockTip(row, this.starInfoMap[row.PreId] ?? {}) : '敬请期待';
    return { lock: Boolean(record || tip), tip };
  }

  onGearTab({ currentTarget }: TouchEvent): void {
    const gear = currentTarget.getSiblingIndex() + 1;
    const tip = this.mapLockState(this._sltType, gear)?.tip;
    if (!this.isLocked(gear)) this.openGear(this._sltType, gear);
    else if (tip) MsgToast.Show(tip);
    else XTM.I.sayLocked(this._sltType, gear);
  }

  onSkill({ currentTarget }: TouchEvent): void {
    const { skillId, posCfg } = XTM.I.getSkillByMapId(this._sltMapId)[currentTarget.getSiblingIndex()];
    const level = this.learnedLevel(skillId);
    StarPosInfo.Show(posCfg, level, level > 0, 1);
  }

  chooseSkill(): void {
    StarSkillChoice.Show(this._sltType);
  }

  showTotal(): void {
    StarTotal.Show();
  }

  showSuperStar(): void {
    StrCPn.Show();
  }

  reset(): void {
    XTM.I.offerReset(this._sltMapId, this._sltType);
  }

  toggleInfo(): void {
    XTM.I.showStarInfo = !XTM.I.showStarInfo;
    this.drawSkills();
  }

  private isLocked(gear: number): boolean {
    return gear > 1 && (this.mapLockState(this._sltType, gear)?.lock ?? true);
  }

  private learnedLevel(skillId: number): number {
    const isIt = ({ SkillType, Skill }: msg.StarSkill) => SkillType === StarSkillType.learned && Skill?.I === skillId;
    return this.serSkillInfo[this._sltType]?.find(isIt)?.Skill?.L ?? 0;
  }

  private openGear(type: number, gear: number): void {
    const row = Config.I.Cfg_StarLock[type]?.[gear];
    if (!row?.Id || XTM.I.getMapStarPos(row.Id).length === 0) {
      console.error(row?.Id ? '获取星位配置数据错误' : '获取星图配置数据错误');
      return;
    }
    [this._sltType, this._sltGear, this._sltMapId] = [type, gear, row.Id];
    setSprite(this.bg_gear, STAR_ART + row.BackGround, null, 'jpg');
    this.kindLab.string = XTM.I.getNameByType(type);
    this.drawMap();
    this.drawGears();
    XTN.I.gStartMapData(row.Id);
  }

  private takeIn({ StarMapType, StarMapInfo, Skills }: msg.S2CStarInfoByType): void {
    this.serSkillInfo[StarMapType] = Skills;
    this.serGearInfo[StarMapType] = Object.fromEntries(StarMapInfo.map((record) => [record.Gear, record]));
  }

  private onGears(reply: msg.S2CStarInfoByType): void {
    if (reply.StarMapType === STARTYPE.SUPSTAR) {
      XTN.I.gGearInfoByType(this._sltType);
      return;
    }
    this.takeIn(reply);
    this.drawGears();
    E.I.onE(EId.On_StarMap_GearInfoUpt);
  }

  /** Records add to what is known. An empty list clears its map. */
  private onMap(records: msg.StarPosRecord[], mapId: number): void {
    const shown = this.starInfoMap[this._sltMapId];
    if (records.length === 0) this.starInfoMap[mapId] = {};
    for (const { Type, Gear, Pos, Level } of records) {
      const id = Config.I.Cfg_StarLock[Type]?.[Gear]?.Id ?? mapId;
      this.starInfoMap[id] = { ...this.starInfoMap[id], [Pos]: Level };
    }
    // The empty list of a map that isn't begun may come without its id.
    if (this.starInfoMap[this._sltMapId] === shown && (mapId || records.length)) return;
    if (mapId && records.length === 0) E.I.onE(EId.On_StarPosNodeSel);
    this.drawMap();
    this.askAttributes();
  }

  private onRaised({ StarInfo }: msg.S2CStarPosLevelUp): void {
    if (!StarInfo) return;
    this.starInfoMap[StarInfo.Id] = { ...this.starInfoMap[StarInfo.Id], [StarInfo.Pos]: StarInfo.Level };
    if (StarInfo.Id !== this._sltMapId) return;
    this.drawMap();
    this.askAttributes();
    // It may have taught a skill or opened the next gear.
    XTN.I.gGearInfoByType(this._sltType);
  }

  private onChosen(chosen: msg.StarActSkill[]): void {
    for (const { StarMapType, SkillType, SkillId: I, Level: L } of chosen) {
      if (SkillType !== StarSkillType.chosen) continue;
      const learned = this.serSkillInfo[StarMapType]?.filter((skill) => skill.SkillType !== SkillType) ?? [];
      this.serSkillInfo[StarMapType] = [...learned, new Msg.StarSkill({ SkillType, Skill: { I, L } })];
    }
    this.drawSkills();
    this.askAttributes();
  }

  private askAttributes(): void {
    CommonNet.I.gAttrInfo([STAR_REPORT, String(this._sltType)]);
    XTN.I.gStarPosAttr(this._sltMapId, this._sltType);
  }

  private onReport(report: msg.S2CAttrInfo): void {
    const [name, type, mapId] = report.Key;
    if (name !== STAR_REPORT || Number(type) !== this._sltType) return;
    if (mapId === undefined) {
      this.fvNd.show(report.FV, () => StrSkTp.ShowReport(report, Number(type)));
    } else if (Number(mapId) === this._sltMapId) {
      this.attrTip.active = report.ServerAttrs.length === 0;
      this.attrBox.node.active = !this.attrTip.active;
      const attrs = setOf(report.ServerAttrs).attrs.map(({ attrType, name, value }) =>
        Config.I.Cfg_Attr_Relation_Data[attrType]?.PercentType
          ? { attrType, name, value: value / 100, unit: '%' }
          : { attrType, name, value, unit: '' },
      );
      this.attrBox.show({ attrs });
    }
  }

  private drawMap(): void {
    const levels = this.starInfoMap[this._sltMapId] ?? {};
    this.P_Circle.draw(XTM.I.getMapStarPos(this._sltMapId), levels);
    this.currLvLab.string = `Lv.${totalOf(levels)}`;
  }

  private drawGears(): void {
    const count = Math.max(FEWEST_GEARS, XTM.I.gearsOf(this._sltType).length);
    showEach(this.tab_bar, [...Array(count).keys()], (tab, at) => {
      const gear = at + 1;
      const isLocked = this.isLocked(gear);
      tab.name = `gear${gear}`;
      tab.need('name', Label).string = `${num2Word(gear)}阶`;
      SetGrey(tab, isLocked);
      tab.need('suo').active = isLocked;
      tab.need('gearSltNd').active = gear === this._sltGear;
    });
    this.drawSkills();
  }

  private drawSkills(): void {
    const skills = XTM.I.getSkillByMapId(this._sltMapId);
    showEach(this.skillBox, skills, (cell, { skillId }) => {
      const level = this.learnedLevel(skillId);
      SkillIcon.I.setSpriteBySId(skillId, cell.need('skIcon').$Sprite);
      SetGrey(cell.need('skIcon'), level === 0);
      cell.need('lv', Label).string = level ? `Lv${level}` : '';
    });
    const chosen = this.serSkillInfo[this._sltType]?.find(
      ({ SkillType, Skill }) => SkillType === StarSkillType.chosen && Skill?.I,
    )?.Skill?.I;
    const { showStarInfo } = XTM.I;
    this.sltSkBg.active = Boolean(chosen);
    this.btn_addSkill.active = !chosen;
    if (chosen) SkillIcon.I.setSpriteBySId(chosen, this.sltSkSp);
    this.labSkName.string = (showStarInfo && chosen && Config.I.Cfg_Skill_Data[chosen]?.SkillName) || '';
    this.btn_Show.active = !showStarInfo;
    this.btn_Hide.active = showStarInfo;
    this.P_Circle.showLabels(showStarInfo);
  }
}
