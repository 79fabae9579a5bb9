import { art, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { PGhEqI } from '#s/m/player/info/v/zorvan/PGhEqI';

export default view(PGhEqI, (self) => (
  <sprite name="PGhEqI" src={art('cell-0')} size={[86, 86]}>
    <sprite name="icon" ref={self.icon} size={[58, 58]} opacity={170} />
    <ItemCell name="bgItem" ref={self.bgItem} side={86} />
  </sprite>
));
