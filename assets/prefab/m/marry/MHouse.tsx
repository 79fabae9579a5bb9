import { art, BIG, BigPage, Btn, Card, Picture, Text, TitlePlate, view } from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { Feed, Red, TopMark, Treasure } from '#prefab/m/marry/com/pieces';
import { MHouse } from '#s/m/marry/v/house/MHouse';

export default view(MHouse, (self) => (
  <BigPage name="MHouse" grows="picture">
    <Picture src="i/m/marry/house" size={[BIG.width, 552]}>
      <node pin={{ bottom: 236 }}>
        <sprite src={art('dais')} y={-110} />
        <Treasure node={self.ani} scale={1.6} />
      </node>
      <TitlePlate width={340} label={{ ref: self.houseName }} pin={{ top: 12 }} />
      <Power ref={self.power} pin={{ bottom: 14 }} />
    </Picture>
    <Attrs ref={self.attrs} />
    <Card deep name="gear" size={[BIG.width, 124]}>
      <node name="rebuilding" node={self.gearPart}>
        <Text name="next" ref={self.nextName} role="heading" x={-100} y={26} />
        <Cost ref={self.gearCost} x={-100} y={-22} />
        <Btn name="gearUp" tone="jade" text="升阶" x={214} onTap={self.gearUp}>
          <Red node={self.gearRed} />
        </Btn>
      </node>
      <TopMark node={self.gearTop} text="已满阶" />
    </Card>
    <Feed ref={self.feed} auto="一键升级" />
  </BigPage>
));
