import { art, COLOR, Column, Picture, Ribbon, Rich, Row, Strip, Text, view } from '#kit';
import { Stand } from '#prefab/com/skinParts';
import { FyByPU } from '#s/m/fayBoy/v/potential/FyByPU';
import { TIP_WIDTH, Tip } from './parts';

export default view(FyByPU, (self) => (
  <Tip self={self} name="FyByPU">
    <Ribbon text="潜能提升" />
    <Picture src="i/com/top/moon" size={[TIP_WIDTH, 290]}>
      <Stand x={50} y={-96} scale={0.7}>
        <node scale={1.15}>
          <node name="ani" node={self.ani} />
        </node>
      </Stand>
      <sprite ref={self.icon} size={[104, 104]} x={-170} y={66} />
      <Text ref={self.lev} role="title" fontSize={36} lineHeight={40} x={-170} y={-34} />
    </Picture>
    <Row gap={20} height={44}>
      <Text ref={self.bTitle} role="heading" fontSize={32} />
      <sprite src={art('arrow')} scale={0.7} />
      <Text ref={self.aTitle} role="heading" fontSize={32} color={COLOR.greenInk} />
    </Row>
    <Column node={self.attrLayout} gap={6}>
      <Strip width={TIP_WIDTH}>
        <Text name="name" x={-150} />
        <Text name="val" x={-20} />
        <sprite src={art('arrow-up')} size={[22, 24]} x={90} />
        <Text name="sval" role="number" align="left" x={110} />
      </Strip>
    </Column>
    <Column node={self.skillayout} gap={6}>
      <node size={[TIP_WIDTH, 84]}>
        <sprite name="bg" size={[80, 80]} x={-206}>
          <sprite name="icon" size={[66, 66]} />
        </sprite>
        <Rich name="desc" align="left" width={400} x={-154} />
      </node>
    </Column>
  </Tip>
));
