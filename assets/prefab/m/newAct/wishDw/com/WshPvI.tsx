import { Card, COLOR, Rich } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';

/** A row of the preview of wishes. */
export default (
  <Card name="WshPvI" size={[524, 92]}>
    <ItemCell name="cell" side={74} x={-210} />
    <Rich name="name" fontSize={24} align="left" x={-158} />
    <sprite name="type" x={130} />
    <Rich name="chance" fontSize={24} color={COLOR.greenInk} align="right" x={240} />
  </Card>
);
