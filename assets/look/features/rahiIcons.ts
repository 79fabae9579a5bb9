/*
 * Offers makers for plain icons, skill tiles and bag items that store their files with the reduced
 * scale and quality of LIGHT. All three share that one setting, so changing it affects every
 * picture made through them.
 */
import type { Icon } from '#look/icons/icon';
import { onTile } from '#look/icons/mounts';
import { Sprite, spriteFiles } from '#look/interface/paint/index';
import type { MedalTone } from '#look/interface/parts/medallions';
import { drawSubject, type Subject } from '#look/make/subject';
import { maker } from '#look/make/Work';

/** The beasts have some ninety icons, so theirs are stored less finely than is usual. */
const LIGHT = { scale: 1.25, quality: 55 };

export const lightIcon = maker(async (path, subject: Subject, size: number) =>
  spriteFiles(path, await drawSubject(subject, size), LIGHT),
);

export const lightSkill = maker((path, sign: Icon, tone: MedalTone) => spriteFiles(path, onTile(sign, tone), LIGHT));

/**
 * Writes two files for each item, one of size 80 at the path itself and one of size 34 with `_h`
 * added.
 */
export const lightItem = maker((path, subject: Subject, mark?: Icon) =>
  Object.entries({ [path]: 80, [`${path}_h`]: 34 }).map(async ([name, size]) => {
    const sprite = new Sprite(size, size, 4).centre(await drawSubject(subject, size));
    // The mark scales with the item and sits at its lower right: at size 80 it measures 36 and is
    // centred on 62.4.
    if (mark) sprite.centre(await drawSubject(mark, size * 0.45), size * 0.78, size * 0.78);
    return spriteFiles(name, sprite, LIGHT);
  }),
);
