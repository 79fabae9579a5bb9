import { Config, type Keyed } from '#m/cfg/Config';
import type { HeldItem } from '#s/m/bag/ItemData_C';
import { FuncType, GradePart } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { shownAttrOf } from '#s/m/grade/lines';
import type { GradeAnimData } from '#s/m/grade/records';
import type { SkinOwner } from '#s/m/grade/SkinOwner';
import type { GhostM } from '#s/m/role/ghost/GhostM';
import type { SInfo } from '#s/m/skin/SInfo';
import { skinsOfType } from '#s/m/skin/skinRows';
import type { SkinsExtData, UserGrade } from '#types/proto';
import { AppaType } from './ids';
import type { PInfoM } from './PInfoM';

const APPEARANCES: Keyed<AppaType> = {
  [FuncType.Horse]: AppaType.Horse,
  [FuncType.Wing]: AppaType.Wing,
  [FuncType.Weapon]: AppaType.Weapon,
  [FuncType.Precious]: AppaType.Precious,
  [FuncType.CircleRole]: AppaType.Circle,
};

export const appearanceOf = (type: number) => APPEARANCES[type];

/** An advancement line of the viewed player: the grade model's rules over that player's records. */
export class ViewedLine extends GradeM {
  /** The line's current skin, as its reply or a page has set it. */
  gradeSkin = 0;

  /** Nothing can be unlocked or raised from the viewer's bag. */
  protected override readonly skinOwner: SkinOwner = {
    skinOf: (skinId) => this.player.gSkin(skinId),
    extensionOf: (skinId) => this.player.gUserSkinExtD(skinId),
    shownSkin: (type, belong) => this.gSkinId(type, belong),
    holds: () => false,
  };

  /** The model that holds the records is a line itself, and names none. */
  constructor(
    type?: number,
    private readonly holder?: PInfoM,
  ) {
    super(type);
  }

  private get player(): PInfoM {
    return this.holder ?? (this as ViewedLine as PInfoM);
  }

  protected override get companions(): GhostM {
    return this.player.ghosts;
  }

  override getUserGrade(type = 0): UserGrade | undefined {
    return this.player.grades[type || this._type];
  }

  /** A level without a picture of its name has its skin's. */
  override gAnimD(type = 0): GradeAnimData[] | undefined {
    const pictureOf = ({ namePic, skinId }: GradeAnimData) =>
      namePic || (Config.I.Cfg_Skin_Data[skinId]?.NamePic ?? '');
    return super.gAnimD(type)?.map((look) => ({ ...look, namePic: pictureOf(look) }));
  }

  setGdSkin(skinId: number): void {
    this.gradeSkin = skinId;
  }

  override gSkinId(type = 0, belong = 0): number {
    const { player } = this;
    const line = type || this._type;
    if (line === FuncType.HeroSknExt)
      return skinsOfType(line).find(({ Id, BelongToId }) => BelongToId === belong && player.gSkin(Id)?.W)?.Id ?? 0;
    const partner = line === FuncType.FairyBoy && Config.I.Cfg_Partner_Data[belong];
    if (partner) return player.gSkinId1(partner.Sex);
    const shown = shownAttrOf(line, belong, {});
    if (belong === FuncType.Horse_TLing) return (shown && player.userInfo.d[shown]) || 0;
    const listed = player._skinLst[appearanceOf(line) ?? -1]?.id;
    return listed || player.lineOf(line).gradeSkin || (shown && player.userInfo.d[shown]) || 0;
  }

  override gEquipInf(type = 0): (HeldItem | undefined)[] {
    const worn = this.player.getEquipedDataByType(type || this._type);
    return [GradePart.P1, GradePart.P2, GradePart.P3, GradePart.P4].map((part) => worn[part]);
  }

  /** Another player's advancement attributes leave the psychic's share out. */
  override FuncTLValue(): number {
    return 0;
  }

  override gZLInfo(type = 0) {
    return { ...super.gZLInfo(type), useNum: 0 };
  }

  override gCLInfo(type = 0) {
    return { ...super.gCLInfo(type), useNum: 0 };
  }

  /** Mode 2 admits one whose unlock item does not exist. */
  gSInfo1(skinId: number, showAll = false, mode = 0): SInfo | undefined {
    const row = Config.I.Cfg_Skin_Data[skinId];
    return row && (mode === 2 || Config.I.GetCfgItem(row.UnlockItem))
      ? this.gSInfo(skinId, showAll || mode === 2)
      : undefined;
  }

  getUnLockSkin(type = 0): boolean {
    return skinsOfType(type || this._type).some(({ Id }) => this.player.gSkin(Id));
  }

  gSkinIsHuan(skinId: number): boolean {
    return this.companions.gSkinIsHuan(skinId);
  }

  gGoldChange(skinId: number): SkinsExtData | undefined {
    return this.player.gUserSkinExtD(skinId);
  }
}
