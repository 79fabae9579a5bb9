/*
 * Presents the guardian spirit over a dark veil, with the item it comes as, its effects, its term
 * and a button to get it.
 */
import { art, Btn, Plate, Ribbon, Rich, RoundBtn, Text, Veil, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { ElfTip } from '#s/m/gem/v/ElfTip';

/**
 * The spirit's picture and the figure node share the rays' centre, the figure drawing on top. The
 * button starts with 获取精灵, and its label also goes to buttonText so that the wording can change.
 */
export default view(ElfTip, (self) => (
  <node>
    <Veil opacity={232} />
    <sprite name="rays" node={self.rays} src={art('rays')} size={[560, 560]} color="#ffe9a0" y={130} />
    <sprite name="spirit" src="i/m/gem/guard" y={130} scale={1.3} />
    <node name="figure" node={self.figure} y={130} />
    <Ribbon tone="teal" text="守护精灵" y={360} />
    <RoundBtn kind="close" name="btnClose" onTap={self.colse} x={270} y={380} />
    <Plate solid size={[440, 150]} y={-130}>
      <ItemCell ref={self.cell} side={104} x={-120} />
      <Rich ref={self.Ric_Cnt} role="light" fontSize={23} lineHeight={36} align="left" x={-20} />
    </Plate>
    <Text name="term" ref={self.term} role="light" fontSize={26} y={-240} />
    <Btn name="btnTake" form="l" text="获取精灵" label={{ ref: self.buttonText }} onTap={self.take} y={-320} />
  </node>
));
