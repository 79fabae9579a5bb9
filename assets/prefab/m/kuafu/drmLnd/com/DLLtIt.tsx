/*
 * Chapter row whose background picture is itself bound, as cover, so each chapter can bring its
 * own. The fight button and the plate with the lock and stateLab overlap at the lower left, so
 * DLLtIt should show one of them. The passed mark is separate, at the right.
 */
import { art, Btn, Picture, Plate, Text, view } from '#kit';
import { PassedTag } from '#prefab/com/widgets';
import { DLLtIt } from '#s/m/kuaFu/drmLnd/v/DLLtIt';

export default view(DLLtIt, (self) => (
  <Picture name="DLLtIt" ref={self.cover} size={[648, 208]}>
    <Text ref={self.nameLab} role="title" fontSize={40} align="left" x={-296} y={56} />
    <Plate size={[240, 36]} x={-182} y={2}>
      <Text ref={self.condition} role="light" color="#ffffff" fontSize={20} size={[224, 30]} />
    </Plate>
    <Btn name="fgtBtn" node={self.fgtBtn} text="挑战" width={150} x={-224} y={-58} onTap={self.fight} />
    <Plate solid node={self.stateBox} size={[220, 44]} x={-190} y={-58}>
      <sprite src={art('lock')} size={[24, 28]} x={-88} />
      <Text ref={self.stateLab} role="light" x={14} />
    </Plate>
    <PassedTag node={self.passMark} x={244} y={-58} />
  </Picture>
));
