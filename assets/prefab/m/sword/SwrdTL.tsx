import { art, BigPage, Card, Picture, Plate, Rich, Stars, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs } from '#prefab/com/growth';
import { FullMark, MainBtn, StageBtn } from '#prefab/com/skinParts';
import { Help, Power } from '#prefab/com/widgets';
import Kind from '#prefab/m/role/swordH/com/SwdTLI';
import { SWORD_RULES } from '#s/m/swordH/ids';
import { SwrdTL } from '#s/m/swordH/v/SwrdTL';

export default view(SwrdTL, (self) => (
  <BigPage name="SwrdTL" grows="list" gap={8}>
    <Picture src="i/com/vista/moon" height={340}>
      <sprite src={art('rays')} size={[300, 300]} color="#ffe6a0" y={16} />
      <ItemCell ref={self.cell} side={116} y={24} />
      <Plate solid size={[220, 44]} y={132}>
        <Text name="kind" ref={self.title} role="light" fontFamily="serif" fontSize={25} />
      </Plate>
      <Stars node={self.stars} lit={5} y={-66} scale={1.3} />
      <Power ref={self.power} y={-130} />
      <StageBtn
        name="BtnMaster"
        node={self.BtnMaster}
        src="i/m/role/swordH/btn_master"
        plate={104}
        label={{ ref: self.LabelLv }}
        onTap={self.onMaster}
        x={-252}
        y={104}
      />
      <StageBtn
        name="LabelChai"
        src="i/m/role/swordH/btn_fj"
        text="拆解"
        onTap={self.on_down_clicked}
        x={262}
        y={-106}
      />
      <Help name="BtnHelp" msgId={SWORD_RULES.catalogue} x={288} y={132} />
    </Picture>
    <VirtualList
      ref={self.list}
      render={self.renderKind}
      item={Kind}
      lanes={4}
      size={[652, 440]}
      inset={8}
      ground={<Card deep />}
    />
    <Card height={104}>
      <Attrs ref={self.attrs} columns={1} width={620} />
    </Card>
    <node name="foot" size={[652, 90]}>
      <node name="NodeNoFull" node={self.NodeNoFull}>
        <ItemCell ref={self.needCell} side={80} x={-256} />
        <Rich name="num" ref={self.num} fontSize={26} align="left" x={-204} />
        <MainBtn name="BtnUp" node={self.BtnUp} onTap={self.onUp} x={196} />
      </node>
      <FullMark node={self.SpriteFull} text="已满阶" active={false} />
    </node>
  </BigPage>
));
