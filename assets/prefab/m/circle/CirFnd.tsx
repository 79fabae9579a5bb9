import { art, BIG, BigPage, Btn, Card, Rich, Text, VirtualList, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { ButtonBadge } from '#prefab/m/grade/marks';
import { CirFnd } from '#s/m/circle/v/CirFnd';
import { circleCell, Stage } from './pieces';

export default view(
  CirFnd,
  (self) => (
    <BigPage name="CirFnd" grows="picture" most={280}>
      <Stage ref={self.stage} height={480}>
        <Text name="family" ref={self.family} role="title" fontSize={32} x={-240} pin={{ bottom: 20 }} />
      </Stage>
      <Card name="SpriteBg1" size={[BIG.width, 136]}>
        <SkillCell name="BtnSkill" ref={self.skill} x={-256} />
        <Text
          name="skillname"
          ref={self.skillname}
          role="name"
          fontSize={26}
          color="#f16e31"
          align="left"
          x={-200}
          y={32}
        />
        <Rich name="desc" ref={self.desc} align="left" width={490} x={-190} y={-18} />
      </Card>
      <VirtualList
        ref={self.list}
        render={self.renderCircle}
        item={circleCell(self.on_skin_clicked)}
        lanes={5}
        size={[BIG.width, 268]}
        gap={14}
        padding={8}
        inset={10}
        ground={<Card deep />}
      >
        <sprite name="SpriteArrow" node={self.SpriteArrow} src={art('arrow')} angle={-90} scale={0.7} y={-128} />
      </VirtualList>
      <Btn name="BtnFind" form="l" text="认主" onTap={self.on_find_clicked}>
        <ButtonBadge node={self.red} on={236} />
      </Btn>
    </BigPage>
  ),
  { defultTitle: '法阵认主', dontChangeTitleByBtn: true },
);
