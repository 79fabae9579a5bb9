import { Btn, Check, DialogPage, Row, view } from '#kit';
import { getQualityName } from '#m/uts/colors';
import { PickGrid } from '#prefab/com/pickYield';
import { QUALITIES, SwrdFJ } from '#s/m/swordH/v/SwrdFJ';

export default view(
  SwrdFJ,
  (self) => (
    <DialogPage size={[680, 960]} gap={6}>
      <PickGrid ref={self.pick} width={620} height={680} />
      <Row name="checks" gap={30}>
        {QUALITIES.map((quality, at) => (
          <Check
            name={`quality${quality}`}
            text={`${getQualityName(quality)}品`}
            ref={self.togs[at]}
            onChange={self.onQuality}
          />
        ))}
      </Row>
      <Check name="Tog1" text="获得勾选品质的剑魂时自动分解" ref={self.auto_check} />
      <Btn name="btn_resolve" form="l" text="分解" onTap={self.onResolve} />
    </DialogPage>
  ),
  { title: '剑魂分解' },
);
