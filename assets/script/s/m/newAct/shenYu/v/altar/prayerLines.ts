import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { FairyM } from '#s/m/fairy/FairyM';
import { FayBoyM } from '#s/m/fayBoy/FayBoyM';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { PetM } from '#s/m/pet/PetM';
import { SkinM } from '#s/m/skin/SkinM';

export type PrayerLine = FuncType.Pet | FuncType.Fairy | FuncType.Warrior | FuncType.FairyBoy;

/** A partner that can pray, as its head is shown. */
export interface Prayer {
  id: string;
  unit: UNIT_TYPE;
  /** Of a pet the species, else of the skin or the fairy. */
  look: number;
  quality: number;
  rarity?: number;
  petType?: number;
}

interface Line {
  type: PrayerLine;
  name: string;
  icon: string;
  candidates(least: number): Prayer[];
}

const icon = (name: string) => `i/m/main/bottom/btn_${name}`;
/** Each once, by the text of quality and id. */
const inOrder = (list: Prayer[]) => {
  const byKey = new Map(list.map((prayer) => [`${prayer.quality}${prayer.id}`, prayer]));
  return [...byKey.keys()].sort().map((key) => byKey.get(key)!);
};

/** The partners' lines that altars ask for. */
export const LINES: Line[] = [
  {
    type: FuncType.Pet,
    name: '宠物',
    icon: icon('chongwu'),
    candidates: (least) =>
      PetM.I.ptByqls(least)
        .toReversed()
        .map(({ Id, IId, Q, R, PetType }) => ({
          id: Id,
          unit: UNIT_TYPE.Pet,
          look: IId,
          quality: Q,
          rarity: R,
          petType: PetType,
        }))
        .sort((a, b) => a.quality - b.quality),
  },
  {
    type: FuncType.Fairy,
    name: '天仙',
    icon: icon('tianxian'),
    candidates: (least) =>
      inOrder(
        FairyM.I.getFairyList().flatMap(({ Get_Item, Cfg_Item: { PetAId, Quality } }) =>
          Get_Item && Quality >= least
            ? { id: String(PetAId), unit: UNIT_TYPE.PetA, look: PetAId, quality: Quality }
            : [],
        ),
      ),
  },
  {
    type: FuncType.Warrior,
    name: '战神',
    icon: icon('zhanshen'),
    candidates: (least) =>
      inOrder(
        GradeM.I.gSkinList(FuncType.Warrior).flatMap(({ act, q, id }) =>
          act && q >= least ? { id: String(id), unit: UNIT_TYPE.Warrior, look: id, quality: q } : [],
        ),
      ),
  },
  {
    type: FuncType.FairyBoy,
    name: '仙童',
    icon: icon('xiantong'),
    candidates: (least) =>
      inOrder(
        rowsOf(Config.I.Cfg_Partner_Data)
          .filter(({ Id }) => FayBoyM.I.gActPtLimt(Id)?.bAct)
          .flatMap(({ Id }) => SkinM.I.getXTSkinList(Id))
          .flatMap(({ act, i, q, id }) =>
            act && i > 0 && q >= least ? { id: String(id), unit: UNIT_TYPE.SoulBoy, look: id, quality: q } : [],
          ),
      ),
  },
];
