import { Animation, ToggleContainer } from '#engine';
import { clip } from '#engine/markup';
import { art, Btn, COLOR, Field, Plate, Text, TitlePlate, tappable, toggling, use, view } from '#kit';
import { CreateRole } from '#m/login/CreateRole';
import { LONGEST_NICK } from '#m/login/nick';
import { Agreements, Backdrop, FootShade } from '#prefab/m/login/parts';

const turn = clip({
  name: 'turn',
  wrapMode: 'loop',
  nodes: {
    '': {
      angle: [
        [0, 0],
        [60, 360],
      ],
    },
  },
});

function sexToggle(sex: 1 | 2, caption: string, y: number) {
  const picture = `i/m/login/sex-${sex}`;
  return toggling(
    <node name={`toggle${sex}`} size={[120, 150]} y={y}>
      <sprite name="off" src={picture} size={[88, 88]} y={16} color="#a99fb4" />
      <node name="on" y={16}>
        <sprite src={art('glow')} size={[210, 210]} color="#ffce50" />
        <sprite src={picture} size={[104, 104]} />
      </node>
      <Text role="title" fontSize={32} text={caption} y={-54} />
    </node>,
    { checked: sex === 1 },
  );
}

export default view(CreateRole, (self) => (
  <node name="CreateRole" pin="screen">
    <Backdrop src="i/com/prev/bg_cj" />
    <FootShade height={460} />
    <sprite
      src={art('rays')}
      size={[900, 900]}
      y={110}
      color="#fff0c0"
      opacity={90}
      with={[use(Animation, { playOnLoad: true, clips: [turn] })]}
    />
    <sprite src={art('dais')} size={[396, 108]} y={-232} />
    <node name="CurRole" node={self.CurRole} y={-250} />
    <TitlePlate text="创建角色" width={320} pin={{ top: 48 }} />
    <node name="SexRadio" node={self.SexRadio} x={-278} y={130} with={[use(ToggleContainer)]}>
      {sexToggle(1, '少侠', 85)}
      {sexToggle(2, '仙子', -85)}
    </node>
    <Plate size={[400, 50]} y={-322}>
      <Text ref={self.tip} role="heading" fontSize={30} color={COLOR.gold} />
    </Plate>
    <node name="naming" y={-406}>
      <Text role="title" fontSize={34} text="道号" x={-226} />
      <Field
        name="nick"
        ref={self.NickLabel}
        size={[340, 62]}
        align="center"
        placeholder="请输入昵称"
        box={{ maxLength: LONGEST_NICK }}
      />
      {tappable(
        <node name="BtnGetName" node={self.BtnGetName} size={[80, 80]} x={222}>
          <sprite src="i/m/login/dice" />
        </node>,
      )}
    </node>
    <Btn name="BtnStart" node={self.BtnStart} form="l" width={300} text="踏入仙途" y={-508} />
    <Agreements fontSize={19} y={-590} />
  </node>
));
