import { Mask } from '#engine';
import { art, BigPage, Btn, Card, COLOR, Column, Picture, Plate, place, Row, Text, tappable, use, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import head from '#prefab/m/com/PetHed';
import { Caption, Medallion } from '#prefab/m/main/parts';
import { GateArea } from '#s/m/sect/zoo/v/GateArea';
import { PetStrip } from '#s/m/sect/zoo/v/PetStrip';
import { Zoo } from '#s/m/sect/zoo/v/Zoo';

const ART = 'i/m/sect/zoo/';
const FIELDS = [
  ['own', 'btn_lsy', '本服园'],
  ['pasture', 'btn_kflsy', '跨服园'],
  ['gate', 'btn_yjym1', '异界妖门'],
];

const strip = view(PetStrip, (self) => (
  <node name="strip" size={[650, 150]} with={[use(Mask)]}>
    <node name="start" x={-322}>
      <Row name="pets" node={self.holder} anchor={[0, 0.5]} gap={6}>
        {[0, 1, 2, 3, 4, 5].map(() => place(head, { active: false }))}
      </Row>
    </node>
  </node>
));

const gate = view(GateArea, (self) => (
  <node name="gateArea" size={[652, 300]}>
    <Card deep size={[652, 190]} y={50}>
      <Column gap={10}>
        <Row gap={20}>
          {[0, 1, 2].map((at) => (
            <Plate solid size={[196, 52]}>
              <Text ref={self.keys[at]} role="light" color={COLOR.gold} fontSize={24} />
            </Plate>
          ))}
        </Row>
        <Text ref={self.yjymTime} role="name" fontSize={24} />
      </Column>
    </Card>
    <Btn name="btnGate" form="l" text="进入妖门" y={-100} onTap={self.enter} />
    <Btn name="gateHelp" form="s" tone="paper" text="玩法说明" x={256} y={-100} onTap={self.showRules} />
  </node>
));

export default view(Zoo, (self) => (
  <BigPage name="Zoo" grows="picture" most={280} gap={10}>
    <Picture ref={self.scenery} src={`${ART}bg_lsy`} height={620}>
      <node name="sky" height={620} pin={{ top: 0 }}>
        <Plate solid size={[110, 44]} x={-256} y={274}>
          <Text ref={self.title} role="title" fontSize={26} />
        </Plate>
        <Column x={272} y={84} gap={18}>
          <Medallion name="btnPreview" icon="prize" text="产出" onTap={self.preview} />
          <Medallion name="btnShop" node={self.btnShop} icon="shop" text="灵兽商店" onTap={self.openShop} />
          <Medallion name="btnAuction" node={self.btnAuction} icon="auction" text="拍卖行" onTap={self.openAuction} />
          <Medallion name="btnHelp" icon="task" text="规则" onTap={self.showRules} />
        </Column>
      </node>
      <node name="ground" height={620} pin={{ bottom: 0 }}>
        <node name="figures" node={self.pets}>
          {[0, -200, 190].map((x, at) => (
            <node node={self.figures[at]} x={x - 20} y={at ? -110 : -60} scale={at ? 0.8 : 1} />
          ))}
        </node>
        <Row y={-232} gap={60}>
          {FIELDS.map(([name, icon, text], at) =>
            tappable(
              <node name={name} node={self.fields[at]} size={[130, 120]}>
                <node name="ani" />
                <sprite name="icon" src={ART + icon} size={[92, 92]} y={8} />
                <Caption text={text} fontSize={22} y={-48} />
                {!at && <sprite name="marker" node={self.marker} src={art('arrow-up')} scale={1.5} y={-70} />}
              </node>,
              { onTap: [self.chooseOwn, self.choosePasture, self.chooseGate][at] },
            ),
          )}
        </Row>
      </node>
    </Picture>
    <node name="lower" size={[652, 330]}>
      <node name="parkArea" node={self.parkArea}>
        <Card deep size={[652, 166]} y={76}>
          {place(strip, { with: [use(PetStrip, { ref: self.strip })] })}
        </Card>
        <Row y={-34} gap={8}>
          <Text ref={self.caption} fontSize={22} />
          <Countdown ref={self.countdown} timeFm="H:i:s" color={COLOR.green} />
        </Row>
        <Btn name="btnEnter" node={self.btnEnter} form="l" text="进入灵兽园" y={-102} onTap={self.enterZooSce} />
        <Btn
          name="btnCrsEnter"
          node={self.btnCrsEnter}
          form="l"
          text="进入跨服园"
          y={-102}
          active={false}
          onTap={self.enterCrsZooSce}
        />
      </node>
      {place(gate, { node: self.gateArea, active: false })}
    </node>
  </BigPage>
));
