import { art, Column, Plate, Rich, RoundBtn, Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';
import { Power } from '#prefab/com/widgets';
import { SHGM } from '#s/m/newAct/shengW/v/SHGM';

export default view(SHGM, (self) => (
  <node name="SHGM">
    <Veil with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
    <Plate solid name="SpriteBg1" size={[600, 860]}>
      <sprite src={art('frame-art')} pin="parent" />
      <Text role="title" fontSize={36} text="圣痕共鸣" y={384} />
      <RoundBtn kind="help" name="BtnHelp" x={250} y={384} onTap={self.onHelp} />
      <Column name="suits" size={[560, 660]} y={10} gap={12}>
        {[0, 1, 2].map((at) => (
          <Plate name={`Node${at + 1}`} node={self.blocks[at]} size={[552, 212]}>
            <node name="attained">
              <Text name="Label1" role="name" fontSize={25} color="#ffd877" y={82} />
              <Rich name="RichDesc" fontSize={21} lineHeight={30} width={500} y={-14} />
              <Rich name="Rich1" fontSize={20} width={500} y={-90} />
            </node>
            <node name="missing">
              <sprite src={art('lock')} y={34} />
              <Text role="light" fontSize={24} text="尚未共鸣" y={-20} />
              <Text name="need" role="count" fontSize={21} y={-58} />
            </node>
          </Plate>
        ))}
      </Column>
      <Power ref={self.power} y={-372} />
    </Plate>
  </node>
));
