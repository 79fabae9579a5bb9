/*
 * Opens skin windows from links: the parameters become numbers, a missing type gets the route's
 * default, and the window opens only if that type's function is open.
 */
import type { LinkParam } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { Views } from '#m/ui/Views';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { SkinFn } from '#s/m/skin/ids';
import type { Feature } from '#s/reg/Feature';

/**
 * What is missing or no number becomes 0, so "12", undefined and "x" give [12, 0, 0] and `||` can
 * supply a default.
 */
const numbers = ({ param1, param2, param3 }: LinkParam) => [param1, param2, param3].map((each) => Number(each) || 0);

/** The line's own function, not only that of the page. */
const isLineOpen = (type: number) => OpenLmtM.CalcLimit(type);

/** Partners' skins. */
export default {
  routes: {
    [SkinFn.partnerSkins]: (link) => {
      const [type, skinId, owner] = numbers(link);
      if (isLineOpen(type || FuncType.Horse)) GradeM.I.showPartnerSkinWin(type || FuncType.Horse, skinId, owner);
    },
    [SkinFn.gradeSkins]: (link) => {
      const [type, skinId] = numbers(link);
      if (isLineOpen(type || FuncType.Warrior)) Views.DeSkin.Show(type || FuncType.Warrior, skinId);
    },
  },
} satisfies Feature;
