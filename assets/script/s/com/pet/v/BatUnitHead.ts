import type { Label, Node, Sprite } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config, type Keyed } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { numbersOf } from '#m/uts/itemTexts';
import { getBorderImg, gtSkId } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { withChildView } from '#s/com/childView';
import { showShimmer } from '#s/com/item/shimmer';
import { FuncType } from '#s/m/grade/FuncType';
import { getPartnerName, getPartnerQuality } from '#s/m/grade/partners';
import { PetM } from '#s/m/pet/PetM';

export interface UnitHeadOptions {
  showName?: boolean;
  showType?: boolean;
  showPetLv?: boolean;
  showPetType?: boolean;
  /** The mark of a unit that fights. */
  showtBatMk?: boolean;
  showBorderEff?: boolean;
  showCb?: ((head: BatUnitHead) => void) | null;
}

/** For a dragon the id is that of its skin. */
type Unit = [
  kind?: UNIT_TYPE,
  id?: number,
  instanceId?: string,
  quality?: number,
  rarity?: number,
  skinId?: number,
  petType?: number,
];

interface Kind {
  mark: string;
  line: number;
  /** The figure of a unit that wears no skin. */
  figure(id: number): number | string | undefined;
}

const skinFigure = (id = 0) => Config.I.Cfg_Skin_Data[id]?.AnimId;

const KINDS: Keyed<Kind> = {
  [UNIT_TYPE.Pet]: { mark: 'chong', line: FuncType.Pet, figure: (id) => Config.I.GetPetInfoById(id)?.AnimId },
  [UNIT_TYPE.PetA]: {
    mark: 'xian',
    line: FuncType.Fairy,
    figure: (id) => (Config.I.Cfg_PetAMerge_Data[id] ?? Config.I.GetPetAInfoById(id))?.AnimId,
  },
  [UNIT_TYPE.Warrior]: { mark: 'zhan', line: FuncType.Warrior, figure: skinFigure },
  [UNIT_TYPE.YanJia]: { mark: 'yan', line: FuncType.YanJia, figure: (id) => Config.I.Cfg_YanJia_Data[id]?.AnimId },
  [UNIT_TYPE.Hero]: { mark: 'ying', line: FuncType.Hero, figure: (id) => Config.I.Cfg_Hero[id]?.AnimId },
  [UNIT_TYPE.SoulBoy]: {
    mark: 'tong',
    line: FuncType.FairyBoy,
    figure: (id) => skinFigure(Config.I.Cfg_Partner_Data[id]?.SkinId),
  },
  [UNIT_TYPE.Alien]: {
    mark: 'yi',
    line: FuncType.YIShow,
    figure: (id) => numbersOf(Config.I.Cfg_Alien[id]?.AnimId)[0],
  },
  [UNIT_TYPE.Dragon]: { mark: 'long', line: 0, figure: skinFigure },
};
const SHIMMERS_FROM = 5;
/** Heads are small: no quality is written in rainbow colours. */
const NO_RAINBOW = -1;

/** The head of a battle unit that is no player, with its name and the mark of its kind. */
export class BatUnitHead extends CmpBse {
  /** Shows or redraws the holder's one head. Options, when given, are all there is: a missing one is off. */
  static show(
    holder: Node,
    ...[kind, id, instanceId, quality, rarity, skinId, petType, options]: [...Unit, options?: UnitHeadOptions | null]
  ): void {
    withChildView(holder, { name: 'UnitHead', prefab: 'p/com/BatUnitHead', type: BatUnitHead }, (head) => {
      if (options) head.options = options;
      head.setDt(kind, id, instanceId, quality, rarity, skinId, petType);
    });
  }

  headIcon!: Sprite;
  borderBox!: Node;
  qua!: Sprite;
  typeSp!: Sprite;
  nameLab!: Label;
  petType!: Sprite;
  petLevel!: Label;
  battleMark!: Node;

  options: UnitHeadOptions = { showName: true, showType: true };

  setDt(...[kind = 0, id = 0, instanceId = '', givenQuality = 0, _rarity = 0, skinId = 0, petType = 0]: Unit): void {
    const { showName, showType, showPetLv, showPetType, showtBatMk, showCb } = this.options;
    const look = KINDS[kind];
    const isPet = kind === UNIT_TYPE.Pet;
    const owned = isPet ? PetM.I.gPById(instanceId) : undefined;
    const skin = Config.I.Cfg_Skin_Data[kind === UNIT_TYPE.Dragon ? id : skinId];
    const skinQuality = Config.I.GetCfgItem(skin?.UnlockItem ?? 0)?.Quality;
    const quality = givenQuality || owned?.Q || skinQuality || getPartnerQuality(look?.line ?? 0, id);
    const figure = isPet
      ? PetM.I.getAnimByRarity(id, petType, 1)
      : (skin?.AnimId ?? look?.figure(id) ?? skinFigure(id));
    const petKind = isPet && showPetType && PetM.I.gPetTypeLi()[petType];

    this.headIcon.enabled = Boolean(figure);
    if (figure) setSprite(this.headIcon, `i/m/pHdIcn/${gtSkId(figure)}`);
    setSprite(this.qua, getBorderImg(quality));
    // The name is written even when hidden: callers read it.
    const name = skin?.Name ?? (look?.line ? getPartnerName(look.line, id) : '');
    showDarkRainBow(name, this.nameLab, quality, NO_RAINBOW);
    if (!showName) this.nameLab.node.active = false;
    this.typeSp.node.active = Boolean(showType && look);
    this.BatTypeSp(kind, this.typeSp);
    this.petLevel.string = showPetLv && owned ? `${owned.L}级` : '';
    this.petType.node.active = Boolean(petKind);
    if (petKind) setSprite(this.petType, `i/m/pet/${petKind}`);
    this.battleMark.active = Boolean(showtBatMk);
    this.showBorderEffect(quality >= SHIMMERS_FROM ? quality : 0);
    showCb?.(this);
  }

  /** A kind without a mark leaves the sprite as it is. */
  BatTypeSp(kind: UNIT_TYPE, sprite: Sprite): void {
    if (KINDS[kind]) setSprite(sprite, `i/m/temPrt/img_${KINDS[kind].mark}`);
  }

  showBorderEffect(flashQuality: number): void {
    showShimmer(this.borderBox, this.options.showBorderEff ? flashQuality : 0);
  }
}
