import type { Label, Node, Sprite } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, type Row } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { UI_PH } from '#m/ui/UICfg';
import { Views } from '#m/ui/Views';
import type { ItemCount } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { inBrown, inGreen } from '#m/uts/tints';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { TimeDw } from '#s/com/TimeDw';
import { isUnasked, setUnasked } from '#s/com/unasked';
import { PriceTag } from '#s/com/v/PriceTag';
import { SceneOverlay } from '#s/com/v/SceneOverlay';
import { isDown } from '#s/m/boss/roleInScene';
import { SceneBossInfo } from '#s/m/boss/SceneBossInfo';
import type { BosBlg } from '#s/m/boss/v/com/BosBlg';
import type { SceneControls } from '#s/m/boss/v/com/SceneControls';
import { openBig } from '#s/uts/openBig';
import { DIVINE_TYPE } from '../../parkPets';
import { CthPNm } from '../marks/CthPNm';
import { hang } from '../marks/hang';

export type ParkRow = Pick<Row<'Cfg_Sect_Pets_Data'>, 'PetId' | 'Type' | 'Quality'>;

const HALO = { sheet: 'e/zoo/ui_6573', scale: 1.4 };
const NAME_Y = -34;
const MONTH_CARD_TAB = 1;
const DRESS_MS = 100;

/** Base of the controls over both parks: the beast with its paid cool-down, the consumables, and the pets' plates. */
export abstract class ParkBar extends SceneOverlay {
  beast!: BosBlg;
  controls!: SceneControls;
  coolDown!: Node;
  coolClock!: TimeDw;
  coolIcon!: Sprite;
  coolCost!: Label;
  /** The switch of the automatic catching, its mark while it runs, and its picture. */
  autoCatch!: Node;
  autoGlow!: Node;
  autoIcon!: Sprite;

  /** Server time of the next fight with the beast. */
  protected abstract get coolsUntil(): number;
  protected abstract get clearingCost(): ItemCount;
  protected abstract dressUnit(unit: AiaPly): void;
  protected abstract clearCoolDown(): void;
  protected abstract upBeast(): void;

  protected get isIdle(): boolean {
    return !(RoleM.I.isFighting || MapMove.I.isMove || isDown()) && MapCfg.I.isLoadMapComplete;
  }

  override onLoad(): void {
    // A pet's record comes with the reply to the search, which follows the figure.
    this.addE(EId.On_MonsterEnterMap, (unit) => this.after(DRESS_MS, () => unit.isValid && this.dressUnit(unit)));
    this.addE(EId.On_UptMonsterInfo, this.upBeast);
  }

  askToClear(): void {
    const { id } = this.clearingCost;
    const key = `RcdTipclsCD${this.instanceType}`;
    const question = `是否确认消耗${Config.I.GetCfgItem(id)?.Name ?? ''}清除挑战CD？`;
    if (!this.asksFirst || isUnasked(key)) this.clearCoolDown();
    else
      Views.RcdTip.Offer(question, (ticked) => {
        setUnasked(key, ticked);
        this.clearCoolDown();
      });
  }

  /** Offers the card that the automatic mode needs. */
  protected offerMonthCard(unlocks: string): void {
    MsgBox.Ask(`${inGreen('激活月卡')}${inBrown(unlocks)}`, () => openBig(UI_PH.PgP, MONTH_CARD_TAB));
  }

  protected get asksFirst(): boolean {
    return true;
  }

  protected dressAll(): void {
    for (const unit of MapMgr.I.mapAllMonster.values()) if (unit.isValid) this.dressUnit(unit);
  }

  /** `state` is the kind of the icon over the head. */
  protected dressPet(unit: AiaPly, pet: ParkRow, state: number, isKing = false): void {
    if (unit.getChildByName('plate')) return;
    unit.plates.userName = '';
    if (pet.Type >= DIVINE_TYPE)
      AiaCfg.I.showEffect(HALO.sheet, unit, 'loop', (halo) => {
        halo.setScale(HALO.scale);
        halo.zIndex = -1;
      });
    unit.marks.showLoad(state, 0);
    hang(unit, 'plate', 'p/m/player/CthPNm', NAME_Y, (plate) => plate.need('', CthPNm).show(pet, isKing));
  }

  protected showBeast(unit: AiaPly | undefined): void {
    const { userID: Id = 0, userTemplateID: BossId = 0, Hp = 0, MHp = 0, Hp1 = 0, MHp1 = 0 } = unit?.roleModel ?? {};
    this.beast.uptUI(
      new SceneBossInfo({ InstanceType: this.instanceType, Id, BossId, Hp, MHp, Hp1: MHp1 && Hp1, MHp1 }),
    );
  }

  protected upFightCD(): void {
    const { id, num } = this.clearingCost;
    const end = this.coolsUntil;
    this.coolDown.active = end > Now();
    if (!this.coolDown.active) return;
    setItemIcon(this.coolIcon, id, true);
    PriceTag.Show(this.coolCost, id, num);
    this.coolClock.stTime(Now(), end, () => (this.coolDown.active = false));
  }

  protected showAutoCatch(on: boolean, isAllowed: boolean): void {
    this.autoGlow.active = on;
    this.autoIcon.grey = !isAllowed;
  }
}
