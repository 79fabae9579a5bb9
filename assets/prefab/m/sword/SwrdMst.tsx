import { art, Card, DialogPage, Heading, Picture, Rich, Text, view } from '#kit';
import { FullMark, MainBtn } from '#prefab/com/skinParts';
import { SwrdMst } from '#s/m/swordH/v/SwrdMst';

export default view(
  SwrdMst,
  (self) => (
    <DialogPage size={[650, 720]}>
      <Picture src="i/com/vista/moon" size={[590, 200]}>
        <sprite src={art('rays')} size={[190, 190]} color="#ffe6a0" x={-70} />
        <sprite src="i/m/role/swordH/btn_master" scale={1.5} x={-70} />
        <Text name="txtLevel" ref={self.txtLevel} role="title" fontSize={60} x={76} />
      </Picture>
      {(['nodeCurr', 'nodeNext'] as const).map((name) => (
        <Card deep name={name} node={self[name]} size={[590, 150]}>
          <Heading text={name === 'nodeCurr' ? '当前等阶' : '下一等阶'} line={170} y={46} />
          <Rich name="need" y={2} />
          <Text name="attr" role="name" y={-38} />
        </Card>
      ))}
      <MainBtn name="btnLevelUp" node={self.btnLevelUp} text="升阶" onTap={self.on_lvup_clicked} />
      <FullMark node={self.full} text="已满阶" active={false} />
    </DialogPage>
  ),
  { title: '图录大师' },
);
