import { Btn, Plate, Text, Veil, view } from '#kit';
import { XXDor } from '#s/m/xiuXan/v/XXDor';
import { Wheel } from './parts';

/** Wide enough for any screen; the two overlap in the middle. */
const bank = (side: number) => <sprite src="i/m/xiuXan/door/cloud" scaleX={-4 * side} scaleY={4} x={400 * side} />;

export default view(XXDor, (self) => (
  <node name="XXDor">
    <Veil opacity={0} />
    <node name="n_LCloud" node={self.n_LCloud}>
      {bank(1)}
    </node>
    <node name="n_RCloud" node={self.n_RCloud}>
      {bank(-1)}
    </node>
    <node name="n_JY" node={self.n_JY}>
      <sprite src="i/com/kit/glow" size={[900, 900]} color="#0f4f6c" y={170} />
      <Wheel y={170} scale={1.3} />
      <sprite node={self.l_Z1} src="i/m/xiuXan/door/title" y={200} opacity={0} />
      <sprite node={self.l_Z2} src="i/m/xiuXan/door/verse" y={105} opacity={0} />
      <Plate solid size={[560, 120]} y={-220}>
        <Text ref={self.l_Z3} role="title" fontSize={36} y={24} />
        <Text ref={self.l_Z4} role="light" fontSize={25} y={-26} />
      </Plate>
      <Btn name="btn_open" node={self.btn_open} form="l" text="踏上仙途" y={-370} active={false} onTap={self.enter} />
    </node>
  </node>
));
