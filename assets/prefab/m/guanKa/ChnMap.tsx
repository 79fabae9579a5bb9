import { art, Btn, Picture, Plate, Text, Veil, view } from '#kit';
import { ChnMap } from '#s/m/stage/v/ChnMap';

export default view(ChnMap, (self) => (
  <node name="ChnMap">
    <Veil opacity={40} />
    <node name="aniNd" node={self.aniNd} />
    <node name="titlBg" node={self.titlBg}>
      <Picture ref={self.scenery} y={200} />
      <sprite src={art('ribbon-teal')} size={[600, 110]} y={30} />
      <Plate solid size={[460, 170]} y={-130} />
    </node>
    <sprite name="titlSp" ref={self.titlSp} y={40} />
    <sprite name="descSp" ref={self.descSp} y={-130} scale={1.35} />
    <Btn name="btnGo" node={self.btnGo} form="l" text="立即前往" y={-300} onTap={self.timerFinish} />
    <Text name="timeLb" ref={self.timeLb} role="light" fontSize={24} y={-366} />
  </node>
));
