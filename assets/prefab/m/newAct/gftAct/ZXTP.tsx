import { art, BIG, BigPage, Btn, Card, Text, tappable, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { ZXTP } from '#s/m/newAct/gftAct/v/packs/ZXTP';
import { ReachRewards } from './reach';

export default view(ZXTP, (self) => (
  <BigPage name="ZXTP" grows="rewards/list">
    <OfferHead ref={self.head} vista="storm" title="神兽礼包" line="神兽相伴，累充有礼" icon={207} />
    <Card name="pack" deep size={[BIG.width, 350]}>
      {tappable(
        <node name="pet" size={[250, 320]} x={-192}>
          <sprite src={art('pedestal')} scale={0.8} y={-96} />
          <node node={self.figure} y={-70} scale={1.2} />
          <Text ref={self.desc} role="caption" size={[240, 26]} y={-150} />
        </node>,
        { onTap: self.showFigure },
      )}
      <Text ref={self.title} role="heading" fontSize={32} x={124} y={140} />
      <Text text="立得" role="name" x={-32} y={68} />
      <ItemRow node={self.bought} fits={3} anchor={[0, 0.5]} x={12} y={68} />
      <Text text="加赠" role="name" x={-32} y={-28} />
      <ItemRow node={self.gift} fits={3} anchor={[0, 0.5]} x={12} y={-28} />
      <Btn
        name="press"
        node={self.btn}
        form="l"
        label={{ ref: self.btnText }}
        x={124}
        y={-122}
        onTap={self.press}
        active={false}
      />
      <sprite name="taken" node={self.got} src={art('seal-claimed')} scale={0.8} x={124} y={-120} active={false} />
    </Card>
    <ReachRewards ref={self.rewards} height={386} />
  </BigPage>
));
