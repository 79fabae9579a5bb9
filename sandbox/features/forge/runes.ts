/** The veteran's runes, each with the features of its kind, and the caskets of looks. */
import { numbersOf } from '#m/uts/itemTexts';
import { feature, grant, tables, tellItems } from '#sandbox/services';
import { WIDGET_ITEM } from '#table/widgets';

export default feature({
  client: 's/m/eqpDev',
  onVeteran(player) {
    const items = grant(
      player,
      Object.values(WIDGET_ITEM).map((IId) => ({ IId, N: 1 })),
    );
    for (const item of items) {
      const row = tables.Cfg_Item_Data[item.IId];
      item.FeatureId = numbersOf(tables.Cfg_WordsFeature_D[`${row?.Quality}_${row?.EquipPart}`]?.FeaturePrefab);
    }
    tellItems(player, items);
  },
});
