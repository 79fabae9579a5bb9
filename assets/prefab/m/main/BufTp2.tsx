import { Paper, Rich, Text, Veil } from '#kit';

/** Explains a mark of the battle scene, which fills in the texts. */
export default (
  <node name="BufTp2">
    <Veil name="img_black" />
    <Paper name="SpriteBg" size={[520, 240]} y={120}>
      <node name="Node1" y={56}>
        <Text name="Label" role="heading" fontSize={34} />
      </node>
      <Rich name="Node2" width={420} y={-20} />
    </Paper>
  </node>
);
