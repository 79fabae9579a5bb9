import { art, BigPage, Btn, Card, COLOR, Picture, Plate, Ribbon, Text, tappable, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Head, Help } from '#prefab/com/widgets';
import { BEAST_RULES } from '#s/m/sect/beast/ids';
import { SSSLUI } from '#s/m/sect/beast/v/SSSLUI';
import { IconBtn } from './com/famParts';

export default view(SSSLUI, (self) => (
  <BigPage name="SSSLUI" grows="picture">
    <Picture src="i/m/sect/top_contest" size={[652, 600]}>
      <node pin={{ top: 0 }}>
        <Text role="title" fontSize={50} text="神兽试炼" y={-50} />
        <Help msgId={BEAST_RULES.trial} x={-286} y={-42} />
        <IconBtn
          name="btnRecords"
          node={self.btnRecords}
          src="i/m/sect/way_trial"
          text="首通记录"
          onTap={self.openRecords}
          x={266}
          y={-68}
        />
        <IconBtn
          name="btnShop"
          node={self.btnShop}
          src="i/m/sect/way_shop"
          text="仙宗商店"
          onTap={self.openShop}
          x={266}
          y={-180}
        />
      </node>
      <sprite src={art('dais')} scale={0.9} y={-108} />
      <node name="beast" node={self.beast} scale={1.4} y={-90} />
      <node node={self.counts} pin={{ bottom: 130 }}>
        <Ribbon width={260} label={{ ref: self.layer }} />
        <Text ref={self.passes} role="count" x={-220} y={4} />
        <Text ref={self.weak} role="count" x={220} y={4} />
      </node>
      <Plate solid size={[628, 76]} pin={{ bottom: 12 }}>
        <Text ref={self.openTimes} role="light" y={15} />
        <Text ref={self.clock} role="light" color="#46ff69" y={-15} />
      </Plate>
    </Picture>
    <Card deep size={[652, 290]}>
      <Text node={self.allDone} role="heading" fontSize={36} text="已通过所有试炼" />
      <node node={self.block}>
        <Card size={[210, 270]} x={-212}>
          <Text role="heading" text="本重首通" y={100} />
          <sprite src={art('head-ring')} size={[104, 104]} y={6}>
            <Text role="heading" fontSize={54} color={COLOR.caption} text="?" />
          </sprite>
          {tappable(<Head name="holder" node={self.realHead} ref={self.head} side={110} y={6} />, {
            onTap: self.openCard,
          })}
          <Text ref={self.holder} role="name" size={[190, 30]} y={-86} />
        </Card>
        {[self.firstPrizes, self.passPrizes].map((node, at) => (
          <Card size={[416, 131]} x={108} y={at ? -69 : 69}>
            <Text role="heading" lineHeight={34} text={at ? '通关\n奖励' : '首通\n奖励'} x={-156} />
            <ItemRow node={node} side={84} x={46} />
          </Card>
        ))}
      </node>
    </Card>
    <Btn name="btnFight" ref={self.btnFight} form="l" text="挑战神兽" onTap={self.enterSce} />
  </BigPage>
));
