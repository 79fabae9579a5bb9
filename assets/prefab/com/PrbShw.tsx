/*
 * Offers four channels to show something in. A node as large as the screen lies behind the panel
 * and closes it on a tap outside, while `BlockTouches` keeps taps on the panel from reaching that
 * node.
 */
import { BlockTouches } from '#engine';
import { Btn, COLOR, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';
import { Lacquer } from '#prefab/com/bag/popupParts';
import { PrbShw } from '#s/com/v/PrbShw';

/**
 * The order of the labels decides which entry of `BtnS` each button fills, so reordering them
 * changes what a button stands for.
 */
export default view(PrbShw, (self) => (
  <node>
    <node name="outside" pin="screen" with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
    <Lacquer name="panel" node={self.nd} width={190} padding={18} gap={10} with={[use(BlockTouches)]}>
      <Text name="title" ref={self.titLab} role="light" fontSize={23} color={COLOR.gold} text="展示到" />
      {['仙宗', '家族', '跨服', '蜜语'].map((text, index) => (
        <Btn name={`channel${index}`} node={self.BtnS[index]} tone="jade" width={150} text={text} />
      ))}
    </Lacquer>
  </node>
));
