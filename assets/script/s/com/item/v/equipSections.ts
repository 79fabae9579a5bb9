import { Label, type Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { AttrModel } from '#s/com/attr/AttrModel';
import { GetStr } from '#s/com/attr/attrTexts';
import { BagM } from '#s/m/bag/BagM';
import { type ItemRow, WORN } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { plugs } from '#s/uts/plugs';
import { ItemDataDetail } from '../ItemDataDetail';
import { GILDING_KEY } from './Detail';
import type { InfEqp } from './InfEqp';
import { companionSuitText, greenLines, refinementText } from './suitTexts';

/** The modes of the equipment popup that change what it shows. */
export enum EquipMode {
  GildingPreview = 7,
  CastSoulPreview = 8,
  OtherPlayer = 10,
  ForgePreview = 11,
}

const FOLDER = 'p/com/bag/InfEqp/';

/** The own role's equipment, in the shape in which another player's arrives. */
export function ownEquipment(): ItemDataDetail {
  const { EquipDuJins, EquiShenDuan, EquipJL, EquipZh, dicZhLvInfo, dicZhSuitInfo } = RoleM.I;
  const worn = Object.entries(BagM.I.getEquipedDataByType(FuncType.RoleEquip));
  const eqpPos = Object.fromEntries(worn.map(([part, record]) => [part, record?.itemData]));
  const records = { eqpPos, EquipDuJins, EquipShenDuan: EquiShenDuan, EquipJL, EquipZh, dicZhLvInfo, dicZhSuitInfo };
  return Object.assign(new ItemDataDetail(), records);
}

/** Adds the sections that the piece has. What is developed belongs to the part, so only a worn piece shows it. */
export function addSections(popup: InfEqp, row: ItemRow, owner: ItemDataDetail): void {
  const { itemData, mode } = popup;
  const extra = itemData.additionAttrEx;
  if (extra)
    popup.addSection('nAdd', `${FOLDER}Jingl`, (node) => writePlain(node, '【附加属性】', GetStr(extra, 1, '\n')));
  if (row.ObjType === FuncType.Zorvan) addCompanionSuit(popup, row);
  if (row.ObjType !== FuncType.RoleEquip) return;
  if (itemData.itemData?.Pos !== WORN && !(mode in EquipMode)) return;

  addGilding(popup, row.EquipPart, owner);
  addForging(popup, row.EquipPart, owner);
  addCastSoul(popup, row.EquipPart, owner);
  const refinement = owner.EquipJL && refinementText(owner.EquipJL);
  if (refinement) popup.addSection('jAdd', `${FOLDER}Jingl`, (node) => writePlain(node, '【精炼属性】', refinement));
  plugs.EqDevM?.addSections(popup);
}

function writePlain(section: Node, title: string, text: string): void {
  section.need('tTitle', Label).string = title;
  section.need('tAtt', Label).string = text;
  section.need('richtAtt').active = false;
}

function addCompanionSuit(popup: InfEqp, row: ItemRow): void {
  const ghost = plugs.GhostM;
  const text = ghost && companionSuitText(ghost.suitOf(row), ghost.gHLEquipsByIdx(ghost.currIdx).length);
  if (!text) return;
  popup.addSection('jAdd', `${FOLDER}Jingl`, (section) => {
    section.need('tTitle', Label).string = '【套装属性】';
    section.need('tAtt').active = false;
    section.need('richtAtt', RichText).string = text;
  });
}

function addGilding(popup: InfEqp, part: number, owner: ItemDataDetail): void {
  const reached = owner.EquipDuJins[part]?.DuJinLevel ?? 0;
  const showsNext = popup.mode === EquipMode.GildingPreview && reached < Config.I.Cfg_Equip_DuJin_Cost_Data.length;
  const level = showsNext ? reached + 1 : reached;
  const row = level > 0 && plugs.EqDevM?.getDjinAtt(part, level);
  if (!row) return;
  const set = AttrModel.GetAttribute(row.AttrId);
  popup.dicFv[GILDING_KEY] = set.fightValue;
  popup.addSection('dAdd', `${FOLDER}Dujin`, (section) => {
    section.need('tTitle', Label).string = `【镀金属性】Lv${level}`;
    section.need('tAtt', RichText).string = greenLines(set);
  });
}

function addForging(popup: InfEqp, part: number, owner: ItemDataDetail): void {
  const forge = plugs.EqDevM;
  const { Level = 0, Grade: grade = 0 } = owner.EquipShenDuan[part] ?? {};
  const isForged = Level > 0 || grade > 0;
  if (!forge || (!isForged && popup.mode !== EquipMode.ForgePreview)) return;
  const isformOther = isForged && popup.mode === EquipMode.OtherPlayer;
  const lv = isForged ? Level : 1;
  popup.sdLv = { lv, grade, isformOther };
  popup.addSection('SdAdd', `${FOLDER}ShenDuan`, (section) => {
    const rank = isForged ? forge.gSdShowLv(part, lv, grade, isformOther) : '神锻0阶1级';
    const { skilname, skilldesc } = forge.gSkillDesc(part, grade, 2);
    section.need('tTitle', RichText).string = `【神锻属性】<color=#F16E31>${rank}</c>`;
    section.need('tAtt', RichText).string = greenLines(forge.gSDAttr(part, lv, grade, false, isformOther));
    section.need('layout/tName', Label).string = skilname;
    section.need('layout/tDesc', RichText).string = skilldesc;
  });
}

function addCastSoul(popup: InfEqp, part: number, owner: ItemDataDetail): void {
  const soul = owner.dicZhLvInfo[part];
  if (!soul && popup.mode !== EquipMode.CastSoulPreview) return;
  popup.addSection('zAdd', `${FOLDER}Zhuhun`, (section) => {
    // A gold or rainbow name is drawn by a twin of the hidden label.
    const name = popup.nTitle.children.find(({ active }) => active) ?? popup.itmNam.node;
    Views.Zhunhun.of(section)?.sData(soul, owner.dicZhSuitInfo, popup.mode, name, Boolean(name.$RichText));
  });
}
