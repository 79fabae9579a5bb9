/*
 * Announces a new map with scenery, a title and a description over a light veil, plus a button and
 * a time label. The button runs timerFinish.
 */
import { art, Btn, Picture, Plate, Text, Veil, view } from '#kit';
import { ChnMap } from '#s/m/stage/v/ChnMap';

/**
 * titlSp and descSp are siblings of titlBg, not its children, so moving or hiding titlBg leaves
 * them as they are. Their heights match the ribbon and plate inside it and must be changed
 * together.
 */
export default view(ChnMap, (self) => (
  <node name="ChnMap">
    <Veil opacity={40} />
    <node name="aniNd" node={self.aniNd} />
    <node name="titlBg" node={self.titlBg}>
      <Picture ref={self.scenery} height={400} y={76} />
      <sprite src={art('ribbon-teal')} size={[600, 110]} y={-150} />
      <Plate solid size={[460, 170]} y={-300} />
    </node>
    <sprite name="titlSp" ref={self.titlSp} y={-140} />
    <sprite name="descSp" ref={self.descSp} y={-300} scale={1.35} />
    <Btn name="btnGo" node={self.btnGo} form="l" text="立即前往" y={-440} onTap={self.timerFinish} />
    <Text name="timeLb" ref={self.timeLb} role="light" fontSize={24} y={-502} />
  </node>
));
