/** What the entries of an item's `ShowItemShape` stand for. */

import { loader, type Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { str2ArrayEx } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { type AvatarOptions, GradUI } from '#s/m/grade/GradUI';
import { RahiForm } from '#s/m/rahi/ids';
import { RahiView } from '#s/m/rahi/RahiView';
import { type IsOwned, owns } from '../ownedThings';

/** One of `figure`, `rahiId`, `beast`, `titleId` and `itemId` says what is drawn. */
export interface Preview {
  name: string;
  quality?: number;
  fightValue?: number;
  figure?: { funcType: number; animId: number | string; animParams?: AvatarOptions };
  rahiId?: number;
  beast?: Row<'Cfg_Beast'>;
  titleId?: number;
  itemId?: number;
}

interface Kind {
  preview(target: number, item: ItemRow): Preview | undefined;
  isOwned: IsOwned;
}

export interface PreviewEntry {
  item: ItemRow;
  owned: boolean;
  preview: Preview | undefined;
}

const BY_ITEM = 1;
const SINGLE_FIGURE = 11081;
const OWN_SKIN_LINES = [11076, 11077];

const worth = (item?: ItemRow) =>
  item ? AttrModel.GetAttribute(item.AttrId).fightValue + AttrModel.GetExtraAttr(item.AttrId).fightValue : 0;

function partner(
  funcType: number,
  row: { Name: string; AnimId: number | string; Quality: number } | undefined,
  item: ItemRow,
) {
  return (
    row && { name: row.Name, quality: row.Quality, fightValue: worth(item), figure: { funcType, animId: row.AnimId } }
  );
}

const plainItem: Kind = {
  preview: (_, item) => ({ name: item.Name, itemId: item.Id, fightValue: worth(item) }),
  isOwned: () => true,
};

const title: Kind = {
  preview: (titleId, item) => Config.I.Cfg_SkinTitle[titleId] && { name: item.Name, titleId, fightValue: worth(item) },
  isOwned: owns.title,
};

const skin: Kind = {
  preview(id, { ObjType }) {
    const { cfg, animId } = GradeM.I.getSkinInfoById(id);
    if (!cfg) return undefined;
    const unlock = Config.I.GetCfgItem(cfg.UnlockItem);
    const animParams =
      ObjType === SINGLE_FIGURE ? { offsetY: 0, isOne: true, ObjType } : { offsetY: GradeM.I.getSkinOffsetYById(id) };
    const figure = { funcType: cfg.FuncType, animId: gtSkId(animId), animParams };
    return { name: cfg.Name, quality: unlock?.Quality, fightValue: worth(unlock), figure };
  },
  isOwned: owns.skin,
};

const pet: Kind = {
  preview: (id, item) => partner(FuncType.Pet, Config.I.GetPetInfoById(id), item),
  isOwned: owns.pet,
};

const fairy: Kind = {
  preview: (id, item) => partner(FuncType.Fairy, Config.I.GetPetAInfoById(id), item),
  isOwned: owns.fairy,
};

const hero: Kind = {
  preview: (id, item) => partner(FuncType.HeroSknExt, Config.I.Cfg_Hero[id], item),
  isOwned: owns.hero,
};

const alien: Kind = {
  preview(rahiId, item) {
    const row = Config.I.Cfg_Alien[rahiId];
    return row && { name: row.Name, quality: row.Quality, fightValue: worth(item), rahiId };
  },
  isOwned: owns.alien,
};

const plate: Kind = {
  preview(plateId, item) {
    const row = rowsOf(Config.I.Cfg_Alien).find(({ MPId }) => MPId === plateId);
    return row && alien.preview(row.Id, item);
  },
  isOwned: owns.alien,
};

const beast: Kind = {
  preview(id, item) {
    const row = Config.I.Cfg_Beast[id];
    return row && { name: row.Name, beast: row, fightValue: worth(item) };
  },
  isOwned: owns.beast,
};

/** Heads and head frames, which their item's picture shows. */
const ownSkin: Kind = { ...plainItem, isOwned: owns.head };

const each = (keys: number[], kind: Kind) => Object.fromEntries(keys.map((key) => [key, kind]));
const BY_DETAIL: Keyed<Kind> = {
  1: title,
  ...each([3, 4, 9, 17, 22], skin),
  5: pet,
  6: fairy,
  16: hero,
  18: plate,
  19: beast,
};
const BY_KIND: Keyed<Kind> = {
  1: pet,
  2: fairy,
  ...each([3, 4, 5, 6, 10], skin),
  7: hero,
  8: alien,
  9: beast,
  11: title,
  ...each([12, 13], ownSkin),
};

/** The thing of that kind which `item` brings. */
export const previewOf = (kind: number, target: number, item: ItemRow) => BY_KIND[kind]?.preview(target, item);

/** False if the thing has no figure. */
export function drawFigure(holder: Node, { figure, rahiId, beast }: Preview): boolean {
  if (figure) GradUI.getAvatar(holder, figure.funcType, figure.animId, figure.animParams);
  else if (rahiId) RahiView.I.showAvatar(rahiId, RahiForm.cute, holder);
  else if (beast) {
    const prefabName = `e/prefab/beast/${beast.SpineId}/${beast.SpineId}`;
    if (loader.has('prefab', prefabName)) UIMgr.I.createUi({ prefabName, parent: holder });
    else holder.addChild(new AiaCom(beast.ShowId, ACTION_RES_TYPE.BEAST, ACTION_DIRECT.SHOW));
  }
  return !!(figure || rahiId || beast);
}

/** From "mode:item:kind:target|...". Entries of unknown items are left out. */
export function previewsOf({ ShowItemShape }: ItemRow): PreviewEntry[] {
  return str2ArrayEx(ShowItemShape).flatMap(([mode, itemId, kindId, targetId]) => {
    const item = Config.I.GetCfgItem(itemId);
    if (!item) return [];
    const ofItem = BY_DETAIL[item.DetailType] ?? (OWN_SKIN_LINES.includes(item.ObjType) ? ownSkin : undefined);
    const kind = (mode === BY_ITEM ? ofItem : BY_KIND[kindId]) ?? plainItem;
    const target = mode === BY_ITEM ? item.DetailId : targetId;
    return { item, owned: kind.isOwned(target, itemId), preview: kind.preview(target, item) };
  });
}
