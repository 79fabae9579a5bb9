import { Mask } from '#engine';
import { ArrowBtn, Paper, Ribbon, RoundBtn, use, Veil, view } from '#kit';
import { ActNotice } from '#s/m/actNotice/v/ActNotice';

export default view(ActNotice, (self) => (
  <node name="ActNotice">
    <Veil />
    <Paper size={[632, 720]} />
    <node name="Page_View" node={self.Page_View} size={[580, 660]} with={[use(Mask)]}>
      <node name="pages" node={self.pages} />
    </node>
    <Ribbon width={420} y={362} />
    <sprite name="TitleImg" ref={self.TitleImg} y={366} />
    <ArrowBtn name="Btn_Left" node={self.Btn_Left} to="left" x={-256} y={-284} scale={1.4} onTap={self.back} />
    <ArrowBtn name="Btn_Right" node={self.Btn_Right} to="right" x={256} y={-284} scale={1.4} onTap={self.forward} />
    <RoundBtn name="Btn_Close" kind="close" x={300} y={346} onTap={self.colse} />
  </node>
));
