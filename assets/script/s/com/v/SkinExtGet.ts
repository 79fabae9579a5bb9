/*
 * Opens a popup that tells what a skin's extension has gained. `Show` brings up the prefab and
 * calls `show`, which derives the type from the skin, picks title and text by mode and `Status`,
 * and fills in the figure, name plate and emblem.
 */
import type { Label, Node, Sprite } from '#engine';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { typeOfSkin } from '#s/m/skin/chances';
import { EXTENSION_KINDS } from '#s/m/skin/extensionKinds';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import type { SkName } from './SkName';
import { showSkinFigure } from './skinFigure';

/** Announces a skin's extension: activated (mode 0), or in mode 1 a full or a new grade, or a new skin that has one. */
export class SkinExtGet extends CmpBse {
  static Show(skin: SInfo, mode: 0 | 1 = 0): void {
    UIMgr.I.showPrefab('p/com/skin/SkinExtGet', GmMgr.I.topUI, (node) => node.need('', SkinExtGet).show(skin, mode));
  }

  title!: Label;
  figure!: Node;
  namePlate!: SkName;
  emblem!: Sprite;
  text!: Label;

  show(skin: SInfo, mode: 0 | 1): void {
    AudEng.I.playEffectMusic(AudioEffectUri.effect47, true);
    const type = typeOfSkin(skin);
    // A skin without `goldCInfo` counts as grade 1, level 0 and not activated.
    const { Grade = 1, Level = 0, Status = 0 } = skin.goldCInfo ?? {};
    const name = EXTENSION_KINDS[type]?.name ?? '';
    // Full means that the level equals the one `levMap` gives for this grade: at grade 2 the text
    // then says that grade 2 is complete, otherwise that it has been reached.
    const isFull = Level === SkinM.I.gComStaChaMax(skin.id, type).levMap[Grade];
    // With a `Status` of 0 the skin itself is the news, and the text names the star at which its
    // extension can be activated.
    const gained = Status
      ? [`${name}突破`, isFull ? `${name}第${Grade}阶已圆满` : `${name}达到第${Grade}阶`]
      : ['获得皮肤', `升至${SkinM.I.gComStaChaMax(skin.id, type).fStar}星可激活${name}`];
    // `gained` is used in mode 1 only; mode 0 has fixed wording around the kind's name.
    [this.title.string, this.text.string] = mode ? gained : [`${name}激活`, `${name}可提升属性与星级上限`];
    showSkinFigure(this.figure, type, skin);
    this.namePlate.init({ q: skin.q, name: skin.n, starL: skin.s });
    SkinM.I.skinExtIcon(this.emblem, Grade, type);
  }
}
