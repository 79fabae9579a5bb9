import { Btn, Column, Heading, Paper, Picture, Rich, RoundBtn, Text, TitlePlate, Veil, view } from '#kit';
import { Prizes } from '#prefab/m/pt/poster';
import { HGJML } from '#s/m/newAct/playerBack/v/HGJML';

export default view(HGJML, (self) => (
  <node name="HGJML">
    <Veil />
    <Paper name="panel" size={[660, 760]}>
      <Column name="greeting" node={self.view1} gap={30} size={[600, 680]} y={-14} justify="center">
        <Picture src="i/m/newAct/playerBack/welcome" size={[600, 250]} />
        <Text text="山门依旧，故人归来" role="heading" fontSize={36} />
        <Text text="仙友们为你备下了一份见面礼" fontSize={25} />
        <Btn name="open" form="l" text="打开看看" onTap={self.open} />
      </Column>
      <Column name="gift" node={self.view2} gap={20} size={[600, 680]} y={-14} justify="center" active={false}>
        <Picture src="i/m/newAct/playerBack/welcome" size={[600, 250]} />
        <Rich ref={self.descRich} width={570} fontSize={25} lineHeight={36} />
        <Heading text="见面礼" />
        <Prizes node={self.rwdBox} />
        <Btn name="get" form="l" text="收下" onTap={self.claim}>
          <Text name="seconds" ref={self.timeLab} role="count" x={70} />
        </Btn>
      </Column>
      <TitlePlate text="故人归来" y={385} />
      <RoundBtn kind="close" onTap={self.colse} x={312} y={371} />
    </Paper>
  </node>
));
