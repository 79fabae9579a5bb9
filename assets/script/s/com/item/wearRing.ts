import { act, instantiate, type Node, type Prefab, Sprite, type Vec2 } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { itemIconPath, setItemIcon } from './itemIcon';

export const RING_PARTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

const RING = 'contF';
const SECONDS = { out: 0.2, stay: 1, back: 0.3, rest: 0.2, longest: 5 };

/** Pieces fly from a node into their slots while the ring of all ten opens and closes. One ring at a time. */
export function playWearRing(parent: Node, itemIds: readonly number[], from: Node): void {
  const source = from.toNode(parent);
  const build = (prefab: Prefab) => {
    if (parent.getChildByName(RING)) return;
    const ring = instantiate(prefab);
    parent.addChild(ring, 0, RING);
    // Whatever happens to the pictures, the ring must not stay on the screen.
    ring.runAction(act.sequence(act.wait(SECONDS.longest), act.destroySelf()));
    let awaited = itemIds.length;
    const done = () => --awaited === 0 && openRing(ring);
    for (const id of itemIds) flyIntoSlot(ring, id, parent.toNode(ring, source), done);
  };
  ResMgr.I.getPrefab('p/m/main/GetEqp', build, parent);
}

function flyIntoSlot(ring: Node, itemId: number, source: Vec2, done: () => void): void {
  const slot = ring.getChildByName(`equip${Config.I.GetCfgItem(itemId)?.EquipPart}`);
  if (!slot) {
    done();
    return;
  }
  const { x, y } = slot;
  const addFlash = (flash: Node) => slot.addChild(flash, 0, 'an');
  const flash = () => AiaCfg.I.playOnce('e/main/getEqp/ui_6760', addFlash, slot);
  const settle = () => setItemIcon(slot.need('equipNode', Sprite), itemId);
  const fly = (icon: Node) => {
    icon.position = source;
    icon.scale = 0.7;
    ring.addChild(icon);
    const steps = [act.moveTo(SECONDS.out, x, y), act.call(flash), act.wait(SECONDS.stay), act.call(settle)];
    icon.runAction(act.sequence(...steps, act.destroySelf()));
    done();
  };
  ResMgr.I.getSpriteFrameNode(itemIconPath(itemId), fly, ring, undefined, done);
}

function openRing(ring: Node): void {
  const worn = BagM.I.getEquipedDataByType(FuncType.RoleEquip);
  const { out, stay, back, rest } = SECONDS;
  const ground = ring.need('SpriteBg');
  for (const part of RING_PARTS) {
    const slot = ring.need(`equip${part}`);
    const row = worn[part]?.cfg_Item;
    if (row) {
      setSprite(slot.$Sprite, getBorderImg(row.Quality));
      setItemIcon(slot.need('equipNode', Sprite), row.Id);
    }
    const { x, y } = slot;
    slot.setPosition(0, ground.y);
    // Empty slots go with the ring: back in the middle they would lie there as a heap.
    const leave = row ? act.moveTo(back, 0, ground.y) : act.hide();
    slot.runAction(act.sequence(act.moveTo(out, x, y), act.wait(stay), leave));
  }
  for (const part of [ground, ring.need('words')]) part.runAction(act.sequence(act.wait(out + stay), act.hide()));
  ring.runAction(act.sequence(act.wait(out + stay + back + rest), act.destroySelf()));
}
