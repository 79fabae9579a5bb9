/*
 * Covers the screen behind with a veil and shows both players of a match on a picture.
 */
import { Picture, Plate, Ribbon, Text, Veil, view } from '#kit';
import { part } from '#prefab/m/arena/parts';
import { ZSMatch } from '#s/m/newAct/zszz/v/ZSMatch';
import { ZSPlay } from '#s/m/newAct/zszz/v/ZSPlay';
import players from './com/ZSPlay';

/**
 * The leftT sprite and the tip plate start inactive; labTip can't be seen until self activates
 * tipPlate.
 */
export default view(ZSMatch, (self) => (
  <node name="ZSMatch">
    <Veil />
    <Picture src="i/com/vista/storm" size={[680, 440]} y={60}>
      {part(players, ZSPlay, self.players, { y: -40 })}
      <Ribbon text="诸神之战" y={214} />
      <sprite ref={self.leftT} y={130} active={false} />
    </Picture>
    <Plate name="tip" node={self.tipPlate} solid size={[420, 56]} y={-204} active={false}>
      <Text ref={self.labTip} role="light" fontSize={26} />
    </Plate>
  </node>
));
