/*
 * Registers the title badges below the role's equipment badge, and the route that opens the title
 * window. A missing or non-numeric param1 opens it with 0.
 */
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { TitleFn } from './ids';
import { TitleM } from './TitleM';

/** Titles. */
export default {
  badges: () => [
    { id: RId.Role_Title, parent: RId.Role_Equip },
    { id: RId.Role_Title_Label, parent: RId.Role_Title },
    ...TitleM.I.badges(),
  ],
  routes: { [TitleFn.titles]: ({ param1 }) => Views.TitleP.Show(Number(param1) || 0) },
} satisfies Feature;
