import { art, Btn, COLOR, Paper, Picture, RoundBtn, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { GKRwd } from '#s/m/main/v/lead/GKRwd';

export default view(GKRwd, (self) => (
  <node name="GKRwd">
    <Veil name="bg" with={[use(Tap, { handler: self.colse })]} />
    <Paper size={[620, 640]}>
      <Picture src="i/com/vista/heaven" size={[560, 470]} y={54}>
        <sprite src={art('rays')} color={COLOR.gold} size={[380, 380]} y={-20} />
        <sprite src={art('dais')} scale={0.7} y={-120} />
        <sprite ref={self.sprItem} scale={1.8} y={-36} />
        <node name="aniNode" node={self.aniNode} />
        <sprite ref={self.titleName} y={184} />
        <sprite ref={self.desc} y={124} />
        <sprite ref={self.itemName} y={-194} />
      </Picture>
      <Btn name="btnLink" form="l" tone="red" y={-244} onTap={self.go}>
        <sprite ref={self.btnLab} />
      </Btn>
      <RoundBtn name="btnClose" kind="close" x={292} y={308} onTap={self.colse} />
    </Paper>
  </node>
));
