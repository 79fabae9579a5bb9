import { art, Btn, COLOR, Text, view } from '#kit';
import { BatZoo } from '#s/m/sect/zoo/v/pop/BatZoo';
import { Banner, CloseHint, Hanging, Rays, Rewards, Sheet, TapVeil, TITLE_Y } from './parts';

export default view(BatZoo, (self) => (
  <node name="BatZoo">
    <TapVeil onTap={self.colse} />
    <node name="panel" node={self.panel}>
      <Rays />
      <Hanging>
        <Sheet>
          <node name="stage" node={self.stage} size={[560, 250]}>
            <sprite src={art('dais')} scale={0.7} y={-84} />
            <node name="figure" node={self.figure} y={-84} />
            <Text ref={self.petName} role="heading" color={COLOR.red} fontSize={28} y={104} />
          </node>
          <Rewards node={self.prizes} />
          <Btn name="confirm" form="l" label={{ ref: self.confirm }} onTap={self.colse} />
        </Sheet>
        <CloseHint text="点击空白处关闭" />
      </Hanging>
      <Banner text="捕捉成功" y={TITLE_Y} />
    </node>
  </node>
));
