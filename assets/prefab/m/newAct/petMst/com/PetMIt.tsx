import { art, Text, tappable, view } from '#kit';
import { PetMIt } from '#s/m/newAct/petMst/v/PetMIt';

export default view(PetMIt, (self) =>
  tappable(
    <node name="PetMIt" size={[134, 164]}>
      <sprite name="noSel" node={self.n_noSel} src={art('frame-card')} size={[134, 164]} />
      <sprite name="sel" node={self.n_Sel} src={art('cell-chosen')} size={[138, 168]} active={false} />
      <Text ref={self.t_Name} role="heading" fontSize={22} size={[122, 30]} y={60} />
      <sprite name="frame" ref={self.bg_icon} size={[80, 80]} y={2} />
      <sprite name="icon" ref={self.n_icon} size={[70, 70]} y={2} />
      <Text ref={self.t_skill} role="name" fontSize={19} size={[122, 26]} y={-58} />
      <sprite name="done" node={self.n_comp} src={art('seal-passed')} scale={0.6} x={30} y={-12} active={false} />
    </node>,
    { onTap: self.tap },
  ),
);
