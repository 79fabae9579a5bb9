import { Btn, Paper, Picture, Rich, TitlePlate, Veil, view } from '#kit';
import { Welcom } from '#m/login/Welcom';

const TEXT = '道友，你终于来了！\n此去山高水长，仙途漫漫，\n愿你<color=#12a710>一剑凌云</color>，早证大道。';

export default view(Welcom, () => (
  <node name="Welcom">
    <Veil name="SpriteBg1" />
    <Paper size={[630, 680]}>
      <Picture src="i/m/welcom/bg" size={[560, 320]} y={130} />
      <TitlePlate tone="red" text="初入仙门" width={300} y={345} />
      <Rich text={TEXT} fontSize={26} lineHeight={42} y={-118} />
    </Paper>
    <Btn name="BtnGo" form="l" width={300} text="开始修行" y={-260} />
  </node>
));
