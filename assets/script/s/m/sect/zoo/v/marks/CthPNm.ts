import type { Label, Node, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { getNamecolor } from '#m/uts/colors';
import { gRarity } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { PetM } from '#s/m/pet/PetM';
import { DIVINE_TYPE } from '../../parkPets';

const RENEW_SECONDS = { least: 6, spread: 7 };

/** The name plate of a pet on a park's map, with what it says now and then. */
export class CthPNm extends CmpBse {
  rarity!: Sprite;
  petName!: Label;
  badge!: Sprite;
  /** Marks a king among the beasts. */
  SpriteCurrS!: Node;
  speech!: Node;
  words!: Label;

  private lines: string[] = [];

  show({ PetId, Type, Quality }: Pick<Row<'Cfg_Sect_Pets_Data'>, 'PetId' | 'Type' | 'Quality'>, isKing: boolean): void {
    const species = Config.I.GetPetInfoById(PetId);
    setSprite(this.rarity, gRarity(species?.Rarity ?? 1));
    this.petName.string = species?.Name ?? '';
    this.petName.node.color = getNamecolor(Quality || 1);
    this.badge.node.active = Type >= DIVINE_TYPE;
    if (this.badge.node.active) setSprite(this.badge, `i/m/pet/${PetM.I.gPetTypeLi()[Type]}`);
    this.SpriteCurrS.active = isKing;
    this.lines = (Config.I.Cfg_PetWords_Data[PetId]?.PetWords ?? '').split('|').filter(Boolean);
    this.speak();
  }

  private speak(): void {
    const line = this.lines[Math.floor(Math.random() * this.lines.length)];
    this.speech.active = Boolean(line) && Math.random() < 0.5;
    this.words.string = line ?? '';
    if (line)
      this.scheduleOnce(() => this.speak(), RENEW_SECONDS.least + Math.floor(Math.random() * RENEW_SECONDS.spread));
  }
}
