/** Draws the best prize of a VIP level. */
import { act, instantiate, isValid, Node, Sprite } from '#engine';
import type { Keyed, Row } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { gtSkId } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import { PetM } from '#s/m/pet/PetM';
import { loopOn } from '#s/uts/loopingSheet';

type Drawer = (stand: Node, resource: string) => void;

const USUAL_Y = 64;
const GROUND_Y = -50;
const SMALL_SHEET = '6202';
const SHEET_RATE = 11;
const FLOAT = 40;

function figure(type: FuncType, y = USUAL_Y): Drawer {
  return (stand, resource) => {
    stand.y = y;
    GradUI.getAvatar(stand, type, resource, { isOne: true });
  };
}

function floating(folder: string, scale = 1): Drawer {
  return (stand, resource) => {
    setSprite(stand.addComponent(Sprite), folder + resource);
    stand.y = FLOAT;
    stand.setScale(scale);
    stand.runAction(
      act.repeatForever(act.sequence(act.moveTo(1, 0, 2 * FLOAT, 'quadIn'), act.moveTo(1, 0, FLOAT, 'quadOut'))),
    );
  };
}

function animation(stand: Node, resource: string): void {
  const isTotem = Number.isNaN(Number(resource));
  stand.y = isTotem ? -90 : 90;
  stand.setScale(isTotem ? 0.7 : resource === SMALL_SHEET ? 1.5 : 1);
  if (isTotem) PetM.I.showTotemAni(0, stand, resource);
  else loopOn(stand, `e/vip/ui_${resource}`, SHEET_RATE);
}

function beast(stand: Node, resource: string): void {
  stand.y = GROUND_Y;
  ResMgr.I.getPrefab(
    `e/prefab/beast/${resource}/${resource}`,
    (prefab) => isValid(stand) && stand.addChild(instantiate(prefab)),
    stand,
  );
}

/** By `PrizeType`. */
const DRAWERS: Keyed<Drawer> = {
  1: animation,
  2: figure(FuncType.RoleEquip, GROUND_Y),
  3: figure(FuncType.WarriorPet, GROUND_Y),
  4: figure(FuncType.Wing, GROUND_Y),
  5: figure(FuncType.Weapon),
  7: figure(FuncType.Warrior, GROUND_Y),
  11: floating('i/m/roleHead/'),
  12: floating('i/m/roleHead/'),
  13: floating('i/m/bag/itIcon/', 1.5),
  14: figure(FuncType.Pet, GROUND_Y),
  15: beast,
};

export function drawShowcase(holder: Node, { PrizeType, PrizeResId }: Row<'Cfg_VIP_Data'>): void {
  const stand = new Node('stand');
  holder.clearChildren();
  holder.addChild(stand);
  DRAWERS[PrizeType]?.(stand, String(gtSkId(PrizeResId)));
}
