import { Label, type Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { getNamecolor } from '#m/uts/colors';
import { stringOutput } from '#m/uts/texts';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { GetStr } from '#s/com/attr/attrTexts';
import { BagM } from '#s/m/bag/BagM';
import { type ItemRow, WORN } from '#s/m/bag/itemKinds';
import { EqDevM } from '#s/m/eqpDev/EqDevM';
import { FuncType } from '#s/m/grade/FuncType';
import { GhostM } from '#s/m/role/ghost/GhostM';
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
  const { EquipDuJins, EquipJL, EquipZh, dicZhLvInfo, dicZhSuitInfo } = RoleM.I;
  const worn = Object.entries(BagM.I.getEquipedDataByType(FuncType.RoleEquip));
  const eqpPos = Object.fromEntries(worn.map(([part, record]) => [part, record?.itemData]));
  const records = {
    eqpPos,
    EquipDuJins,
    EquipShenDuan: EqDevM.I.divine.divineRecords(),
    EquipJL,
    EquipZh,
    dicZhLvInfo,
    dicZhSuitInfo,
  };
  return Object.assign(new ItemDataDetail(), records);
}

/** Adds the sections that the piece has. What is developed belongs to the part: only a worn piece shows it, or a preview. */
export function addSections(popup: InfEqp, row: ItemRow, owner: ItemDataDetail): void {
  const { itemData, mode } = popup;
  const extra = itemData.additionAttrEx;
  if (extra)
    popup.addSection('nAdd', `${FOLDER}Jingl`, (node) => writePlain(node, '【附加属性】', GetStr(extra, 1, '\n')));
  if (row.ObjType === FuncType.Zorvan) addCompanionSuit(popup, row);
  if (row.ObjType !== FuncType.RoleEquip) return;
  const isPreview = mode in EquipMode && mode !== EquipMode.OtherPlayer;
  if (itemData.itemData?.Pos !== WORN && !isPreview) return;

  addGilding(popup, row.EquipPart, owner);
  addForging(popup, row.EquipPart, owner);
  addCastSoul(popup, row.EquipPart, owner);
  const refinement = owner.EquipJL && refinementText(owner.EquipJL);
  if (refinement) popup.addSection('jAdd', `${FOLDER}Jingl`, (node) => writePlain(node, '【精炼属性】', refinement));
  addWashing(popup, row.EquipPart, owner);
  addGems(popup, row.EquipPart, owner);
  addStrength(popup, row.EquipPart, owner);
}

function writePlain(section: Node, title: string, text: string): void {
  section.need('tTitle', Label).string = title;
  section.need('tAtt', Label).string = text;
  section.need('richtAtt').active = false;
}

function addCompanionSuit(popup: InfEqp, row: ItemRow): void {
  const text = companionSuitText(GhostM.I.suitOf(row), GhostM.I.gZVEquipsByIdx(row.ObjId - 1));
  if (!text) return;
  popup.addSection('jAdd', `${FOLDER}Jingl`, (section) => {
    section.need('tTitle', Label).string = '【套装属性】';
    section.need('tAtt').active = false;
    section.need('richtAtt', RichText).string = text;
  });
}

function addRich(popup: InfEqp, name: 'nRfn' | 'nSuit', title: string, lines: string[]): void {
  if (lines.length === 0) return;
  popup.addSection(name, `${FOLDER}Dujin`, (section) => {
    section.need('tTitle', Label).string = title;
    section.need('tAtt', RichText).string = lines.join('<br/>');
  });
}

function addWashing(popup: InfEqp, part: number, { eqpPos }: ItemDataDetail): void {
  const { WashLevel, WashAttrs } = EqDevM.I.posOf(part, eqpPos);
  const lines = WashAttrs.map(({ k, v, q }) =>
    stringOutput(`${Config.I.Cfg_EquipForge_Data[`${WashLevel}_${k}`]?.AttrName ?? ''} +${v}`, getNamecolor(q)),
  );
  addRich(popup, 'nRfn', `【洗炼属性】${WashLevel}阶`, lines);
}

function addGems(popup: InfEqp, part: number, { eqpPos }: ItemDataDetail): void {
  const gems = EqDevM.I.gems.gStos(part, eqpPos);
  if (gems.length > 0) popup.addSection('nStone', `${FOLDER}Stone`, (section) => Views.Stone.of(section)?.sData(gems));
}

/** Strengthening and refining, and the suit that the refining of all ten parts gives. */
function addStrength(popup: InfEqp, part: number, { eqpPos }: ItemDataDetail): void {
  const forge = EqDevM.I;
  const { Level, SteelLevel } = forge.posOf(part, eqpPos);
  const [suitTier, suit] = forge.refine.starSuit(eqpPos);
  const gains: [title: string, set: Attribute | null][] = [
    [`强化+${Level}`, forge.strength.getAttr(part, Level)],
    [`炼器${SteelLevel}层`, SteelLevel > 0 ? forge.refine.steelAttr(popup.itemData, SteelLevel) : null],
    [`全身${suitTier}层`, suitTier > 0 ? AttrModel.GetAttribute(suit.Attr) : null],
  ];
  const lines = gains.flatMap(([title, set]) =>
    set ? `${title}  ${stringOutput(GetStr(set, 1, ' '), '#46FF69')}` : [],
  );
  addRich(popup, 'nSuit', '【锻造属性】', lines);
}

function addGilding(popup: InfEqp, part: number, owner: ItemDataDetail): void {
  const reached = owner.EquipDuJins[part]?.DuJinLevel ?? 0;
  const showsNext = popup.mode === EquipMode.GildingPreview && reached < Config.I.Cfg_Equip_DuJin_Cost_Data.length;
  const level = showsNext ? reached + 1 : reached;
  const row = level > 0 && EqDevM.I.gild.getDjinAtt(part, level);
  if (!row) return;
  const set = AttrModel.GetAttribute(row.AttrId);
  popup.dicFv[GILDING_KEY] = set.fightValue;
  popup.addSection('dAdd', `${FOLDER}Dujin`, (section) => {
    section.need('tTitle', Label).string = `【镀金属性】Lv${level}`;
    section.need('tAtt', RichText).string = greenLines(set);
  });
}

function addForging(popup: InfEqp, part: number, owner: ItemDataDetail): void {
  const forge = EqDevM.I;
  const { Level = 0, Grade: grade = 0 } = owner.EquipShenDuan[part] ?? {};
  const isForged = Level > 0 || grade > 0;
  if (!isForged && popup.mode !== EquipMode.ForgePreview) return;
  const isformOther = isForged && popup.mode === EquipMode.OtherPlayer;
  const lv = isForged ? Level : 1;
  popup.sdLv = { lv, grade, isformOther };
  popup.addSection('SdAdd', `${FOLDER}ShenDuan`, (section) => {
    const rank = isForged ? forge.divine.gSdShowLv(part, lv, grade, isformOther) : '神锻0阶1级';
    const lines = forge.divine.gSDAttr(part, lv, grade, false, isformOther)?.attrs ?? [];
    const { skilname, skilldesc } = forge.divine.gSkillDesc(part, grade, 2);
    section.need('tTitle', RichText).string = `【神锻属性】<color=#F16E31>${rank}</c>`;
    section.need('tAtt', RichText).string = greenLines({
      attrs: lines.map(({ name, cvalue, istrue }) => ({ name, value: `${cvalue}${istrue ? '%' : ''}` })),
    });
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
