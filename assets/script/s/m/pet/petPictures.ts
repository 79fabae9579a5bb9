/** The badges, frames and figures of pets. */
import { Node, type Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { clearSprite, setSprite } from '#m/uts/sprites';
import { loopOn } from '#s/uts/loopingSheet';
import type { Pet2 } from '#types/proto';
import { OwnedPets } from './OwnedPets';
import { typesOf } from './PetFormulas';

const RARITY_BADGES = ['putong', 'jingying', 'shishi', 'chuanshuo', 'shenhua'];
const TYPE_BADGES: readonly string[] = [
  '',
  ...['pt', 'bb', 'by', 'sh', 'byss', 'ebss'].map((type) => `img_pet_${type}`),
];
const TOP_QUALITY = 7;
const TOP_EMBLEM = 7;
/** The awakening levels from which a richer aura shows. */
const AURAS_FROM = [1, 4, 7];
const FORM_EFFECT_Y = -40;

/** Names below "i/m/pet/", by pet type. */
export const typeBadges = () => TYPE_BADGES;
export const largeTypeBadge = (petType: number) => (TYPE_BADGES[petType] ? `${TYPE_BADGES[petType]}_l` : '');

/** A type of the other group counts as the same form of the species' own. */
export function typeBadgePath(speciesId: number, petType: number): string {
  const types = typesOf(Config.I.GetPetInfoById(speciesId)?.Type ?? petType);
  return `i/m/pet/${TYPE_BADGES[types[Math.max(petType - 1, 0) % types.length]]}`;
}

/** A name below "i/com/b/". Quality 0 is the empty frame, and the one above the top that of an awakened pet. */
export function frameName(quality: number, awakening = 0): string {
  const isAwakened = quality > TOP_QUALITY || (quality === TOP_QUALITY && awakening > 0);
  return `pet_q${isAwakened ? TOP_QUALITY + 1 : Math.max(quality || 0, 0)}`;
}

export function showRarity(rarity: number, sprite: Sprite | null | undefined): void {
  const name = RARITY_BADGES[rarity - 1];
  if (name) setSprite(sprite, `i/com/g/img_pet_${name}`);
}

/** Style 1 is the large emblem, any other the mark on a head. */
export function showAwakening(sprite: Sprite | null | undefined, level: number, style = 0): void {
  if (level > 0) setSprite(sprite, `i/m/pet/awaken${style === 1 ? '_l' : ''}_${Math.min(level, TOP_EMBLEM)}`);
  else if (sprite) clearSprite(sprite);
}

/** Kind 1, the head below "i/m/pHdIcn/", and kind 2, the figure, go by the same id. */
export function lookOf(speciesId: number, petType: number, _kind = 2): number | undefined {
  return OwnedPets.I.formulas.figureOf(speciesId, petType);
}

/** Empty for a pet that is not awakened. It looks the same from every side. */
export function auraOf(level: number, _direction?: number): Node {
  const aura = new Node('awaAni');
  const step = AURAS_FROM.findLastIndex((from) => level >= from) + 1;
  if (step) loopOn(aura, `e/pet/aura_${step}`);
  return aura;
}

export function figureOf(pet: Pick<Pet2, 'IId' | 'PetType' | 'Awaken'>, direction: number = ACTION_DIRECT.SHOW) {
  const look = lookOf(pet.IId, pet.PetType);
  if (!look) return undefined;
  const figure = new AiaCom(look, ACTION_RES_TYPE.PET, direction);
  figure.addChild(auraOf(pet.Awaken, direction));
  const effectId = numbersOf(Config.I.GetPetInfoById(pet.IId)?.RebornAnimId2)[pet.PetType - 1];
  if (direction >= 0 && effectId) {
    const effect = new AiaCom(effectId, ACTION_RES_TYPE.PET, ACTION_DIRECT.RIGHT_UP);
    effect.y = FORM_EFFECT_Y;
    figure.addChild(effect);
  }
  return figure;
}
