import { art, Btn, COLOR, Paper, Picture, RoundBtn, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { ActPsh } from '#s/m/actNte/v/lobby/ActPsh';

export default view(ActPsh, (self) => (
  <node name="ActPsh">
    <Veil name="nde_bg" node={self.nde_bg} with={[use(Tap, { handler: self.flyAway })]} />
    <Paper node={self.nde_node} size={[650, 508]}>
      <Picture ref={self.land} size={[596, 350]} y={50}>
        <sprite src={art('rays')} color={COLOR.gold} size={[300, 300]} opacity={150} y={86} />
        <sprite ref={self.emblem} scale={1.8} y={86} />
        <sprite ref={self.sp_tle1} scale={1.6} y={-38} />
        <sprite ref={self.sp_tle2} scale={0.9} y={-118} />
      </Picture>
      <Btn name="btn_go" form="l" text="立即前往" y={-180} onTap={self.go} />
      <RoundBtn kind="close" x={304} y={234} onTap={self.flyAway} />
    </Paper>
  </node>
));
