import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { MedalM } from '../MedalM';

/** One medal, large, with what it gives and where it comes from. */
export class HnTips extends CmpBse {
  /** What a medal gives is a secret while its task is locked, unless somebody else shows it. */
  static Show(medalId: number, isShownByOwner = false): void {
    const medal = MedalM.I.gData(medalId);
    if (!medal) return;
    const { Name, IconName, Desc, FromId, Attr } = medal;
    const isSecret = !isShownByOwner && MedalM.I.isSecret(medalId);
    const fill = (node: Node) => {
      const tip = node.need('', HnTips);
      tip.setDat({ IconName: `mdlIcn/${IconName}`, FontName: Name });
      tip.setGet(isSecret ? (Config.I.Cfg_ItemSource_Data[FromId]?.Desc ?? '') : Desc);
      if (isSecret) tip.staADH();
      else
        tip.write(
          [1, 2, 3].map((type) => Attr.attrs.find(({ attrType }) => attrType === type)?.value ?? 0),
          Attr.fightValue,
        );
    };
    UIMgr.I.showPrefab('p/m/medal/HnTips', GmMgr.I.topUI, fill);
  }

  icon!: Sprite;
  medalName!: Label;
  source!: Label;
  /** Health, attack and defence. */
  amounts: Label[] = [];
  fightValue!: Label;

  setDat({ IconName, FontName }: { IconName: string; FontName: string }): void {
    setSprite(this.icon, `i/m/medal/${IconName}`);
    this.medalName.string = FontName;
  }

  setGet(text: string): void {
    this.source.string = text;
  }

  staADH(text = '???????'): void {
    for (const label of [...this.amounts, this.fightValue]) label.string = text;
  }

  private write(amounts: number[], fightValue: number): void {
    for (const [index, label] of this.amounts.entries()) label.string = `+${amounts[index]}`;
    this.fightValue.string = String(fightValue);
  }
}
