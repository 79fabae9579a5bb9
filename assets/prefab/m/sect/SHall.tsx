import { Mask } from '#engine';
import type { NodeProps } from '#engine/markup';
import {
  Bar,
  BigPage,
  Btn,
  Card,
  COLOR,
  Grid,
  Heading,
  Picture,
  Plate,
  Row,
  type Tappable,
  Text,
  type TextProps,
  tappable,
  use,
  view,
} from '#kit';
import { Lock } from '#prefab/m/main/parts';
import { Dot } from '#prefab/m/redDot/RedDot';
import { LockMark } from '#s/com/LockMark';
import { RId } from '#s/m/redDot/RId';
import { SectFn } from '#s/m/sect/ids';
import { SHall } from '#s/m/sect/zongm/v/SHall';

const Fact = ({ text, value }: { text: string; value: TextProps['ref'] }) => (
  <Card size={[157, 84]}>
    <Text role="caption" fontSize={20} text={text} y={18} />
    <Text role="number" ref={value} fontSize={26} size={[140, 34]} y={-14} />
  </Card>
);

type WayProps = NodeProps & Tappable & { icon: string; text: string; badge?: number; functionId?: number };

function Way({ icon, text, badge, functionId, onTap, ...props }: WayProps) {
  return tappable(
    <Card size={[320, 124]} with={[functionId ? use(LockMark, { functionId }) : undefined]} {...props}>
      <sprite src={`i/m/sect/way_${icon}`} x={-102} />
      <Text role="heading" fontSize={36} align="left" text={text} x={-40} />
      {badge !== undefined && <Dot id={badge} x={-136} y={40} />}
      {functionId !== undefined && <Lock x={136} y={38} />}
    </Card>,
    { onTap },
  );
}

export default view(SHall, (self) => (
  <BigPage name="SHall" grows="picture">
    <Picture src="i/com/land/day-peaks" size={[652, 366]}>
      <sprite src="i/m/sect/house_hall" size={[250, 250]} y={66} />
      <Plate solid size={[628, 136]} pin={{ bottom: 12 }}>
        <sprite name="symbol" ref={self.n_Symbol} size={[112, 112]} x={-244} />
        <node name="light" node={self.symbolLight} x={-244} />
        <Text ref={self.lab_sectN} role="title" fontSize={34} align="left" size={[350, 42]} x={-170} y={40} />
        <Text role="light" align="left" text="宗主：" x={-170} />
        <Text ref={self.lab_leadN} role="light" color={COLOR.gold} align="left" x={-106} />
        <Text ref={self.lab_SectLev} role="count" fontSize={24} align="left" x={-170} y={-38} />
        <Bar ref={self.pro_SW} tone="amber" size={[390, 26]} label={{ ref: self.lab_SW }} x={100} y={-38} />
        <Btn
          name="btn_MName"
          node={self.btn_MName}
          active={false}
          form="s"
          tone="jade"
          width={96}
          text="改名"
          onTap={self.rename}
          x={252}
          y={36}
        />
        <Btn
          name="btn_CSymbol"
          node={self.btn_CSymbol}
          active={false}
          form="s"
          tone="jade"
          text="更换徽章"
          onTap={self.changeSymbol}
          x={-244}
          y={96}
        />
      </Plate>
      {tappable(
        <node name="btn_Prize" size={[100, 110]} x={262} pin={{ top: 14 }}>
          <sprite src="i/m/sect/box" y={10} />
          <Text role="light" text="等级奖励" y={-40} />
          <Dot id={RId.Sect_HallGra} x={32} y={38} />
        </node>,
        { onTap: self.openPrizes },
      )}
    </Picture>
    <Card deep size={[652, 62]}>
      <node name="notice" size={[530, 44]} x={-46} with={[use(Mask)]}>
        <Text ref={self.lab_notice} align="left" x={-255} />
      </node>
      <Btn
        name="btn_notice"
        node={self.btn_notice}
        active={false}
        form="s"
        tone="jade"
        width={90}
        text="编辑"
        onTap={self.editNotice}
        x={270}
      />
    </Card>
    <Row>
      <Fact text="仙宗成员" value={self.lab_MemNum} />
      <Fact text="仙宗排名" value={self.lab_Rank} />
      <Fact text="仙宗战力" value={self.lab_FV} />
      <Fact text="我的贡献" value={self.lab_selfScore} />
    </Row>
    <Heading text="宗门事务" />
    <Grid width={652} gap={12}>
      <Way
        name="btn_ZD"
        icon="contest"
        text="宗主争夺"
        badge={RId.Sect_HallFigt}
        functionId={SectFn.contest}
        onTap={self.openContest}
      />
      <Way
        name="btn_OffRwd"
        icon="bounty"
        text="仙宗悬赏"
        badge={RId.Sect_Tab_XuanShan}
        functionId={SectFn.bounty}
        onTap={self.openBounties}
      />
      <Way name="btn_SS" icon="beast" text="护宗神兽" functionId={SectFn.godBeast} onTap={self.openBeast} />
      <Way
        name="btn_SL"
        icon="trial"
        text="神兽试炼"
        badge={RId.Sect_HallFire}
        functionId={SectFn.trial}
        onTap={self.openTrial}
      />
      <Way
        name="btn_Repu"
        icon="reputation"
        text="仙宗声望"
        badge={RId.Sect_Reputa_Btn}
        functionId={SectFn.reputation}
        onTap={self.openReputation}
      />
      <Way
        name="btn_SD"
        node={self.btn_SD}
        icon="shop"
        text="仙宗商店"
        badge={RId.Sect_HallShop}
        functionId={SectFn.shop}
        onTap={self.openShop}
      />
    </Grid>
  </BigPage>
));
