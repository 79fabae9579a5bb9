import { art, Badge, Text, view } from '#kit';
import { FayItm } from '#s/m/fairy/v/tips/FayItm';

export default view(FayItm, (self) => (
  <node name="FayItm" size={[96, 96]}>
    <sprite name="frame" ref={self.frame} src={art('cell-0')} size={[96, 96]} />
    <sprite name="head" ref={self.head} size={[84, 84]} />
    <sprite name="nde_slt" node={self.nde_slt} src={art('cell-chosen')} size={[96, 96]} active={false} />
    <Text name="lbl_lv" ref={self.lbl_lv} role="count" fontSize={18} align="right" x={44} y={-34} />
    <sprite name="stars" node={self.stars} src={art('star-on')} size={[32, 32]} x={-32} y={-30}>
      <Text ref={self.lbl_star} role="count" fontSize={17} y={-1} />
    </sprite>
    <sprite name="nde_btl" node={self.nde_btl} src={art('tag')} size={[34, 28]} x={-32} y={34} active={false}>
      <Text ref={self.lbl_btl} role="count" fontSize={19} />
    </sprite>
    <Badge name="redDot" node={self.redDot} x={40} y={40} active={false} />
    <Text name="name" ref={self.lbl_name} role="name" fontSize={20} y={-62} />
  </node>
));
