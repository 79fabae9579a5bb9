import { art, Bar, BIG, BigPage, Btn, Check, COLOR, Column, Plate, Row, Strip, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Cost } from '#prefab/com/growth';
import { SLOTS } from '#s/m/eqpDev/kinds';
import { EqpRfn } from '#s/m/eqpDev/v/wash/EqpRfn';
import { Anvil, Rank } from './parts';

export default view(EqpRfn, (self) => (
  <BigPage grows="picture" gap={8}>
    <Anvil self={self} top="wash" light="#9fe8ff" rules={20044}>
      <Rank ref={self.level} />
      <Plate solid name="hint" size={[280, 36]} y={176}>
        <Text ref={self.hint} role="light" />
      </Plate>
    </Anvil>
    <node name="attrs" size={[BIG.width, 256]}>
      <Column node={self.rowList} gap={4}>
        {SLOTS.map((slot) => (
          <Strip name={`row${slot}`} node={self.rows[slot - 1]} size={[BIG.width, 48]}>
            <node name="known">
              <Text name="attr" role="number" fontSize={22} align="left" x={-308} />
              <Bar size={[176, 20]} x={-32} />
              <Text name="cap" role="caption" align="left" x={60} />
              {tappable(
                <node name="lock" size={[104, 48]} x={268}>
                  <sprite name="icon" size={[26, 30]} x={-28} />
                  <Text x={16} fontSize={20} />
                </node>,
              )}
            </node>
            <Text name="vip" color={COLOR.caption} />
          </Strip>
        ))}
      </Column>
      <Text ref={self.closedLine} color={COLOR.red} fontSize={25} />
    </node>
    <node name="price" size={[BIG.width, 48]}>
      <Row node={self.prices} height={48} gap={16}>
        <Text ref={self.freeLine} color={COLOR.green} />
        <Cost ref={self.cost} />
        <Row name="locks" height={48} gap={4}>
          <Text text="锁定" />
          <sprite ref={self.lockIcon} size={[34, 34]} />
          <Text ref={self.lockPrice} role="number" />
        </Row>
      </Row>
    </node>
    <node name="foot" size={[BIG.width, 112]}>
      {tappable(
        <node name="charm" node={self.charmButton} size={[96, 108]} x={-226}>
          <ItemCell ref={self.charmCell} side={78} y={14} />
          <sprite name="plus" src={art('round-plus')} size={[40, 40]} y={14} />
          <Text ref={self.charmCount} fontSize={20} y={-40} />
        </node>,
        { onTap: self.chooseCharm },
      )}
      <Btn name="wash" node={self.btnWash} form="l" label={{ ref: self.washText }} onTap={self.submit} />
      <Text node={self.advanceTip} color={COLOR.green} width={190} text="属性品质已达标，进阶可提高属性上限" x={226} />
      <node node={self.jadeOption} x={226}>
        <Check name="jade" ref={self.jade} text="必出紫色" onChange={self.onJade} y={18} />
        <sprite src="i/m/bag/itIcon/1_h" x={-8} y={-22} />
        <Text ref={self.jadePrice} role="number" align="left" x={14} y={-22} />
      </node>
    </node>
  </BigPage>
));
