/*
 * Shows one form for two purposes, signing in and registering, and sends the account and password
 * to iOSSDK. showForm() rebuilds the rows whenever the purpose changes, and submit() reads them
 * back by position, so the two depend on the same row order. The waiting mark doubles as the lock:
 * while it exists no further request goes out, and a failure or another show() takes it away.
 */
import { instantiate, type Label, type Node } from '#engine';
import { mustLoad } from '#m/lgn/mustLoad';
import { type FormRow, InputKind, RegItems } from '#m/login/RegItems';
import { iOSSDK } from '#m/sdk/iOSSDK';
import { AccountKind } from '#m/sdk/savedAccounts';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { drawMark } from '#m/ui/Waiting';

const ACCOUNT: FormRow = { name: 'account', label: '账号', placeHolder: '请输入账号', type: InputKind.text };
const PASSWORD: FormRow = { name: 'password', label: '密码', placeHolder: '请输入密码', type: InputKind.password };
const REPEAT: FormRow = { name: 'repeat', label: '确认', placeHolder: '请再次输入密码', type: InputKind.password };

/** The page on which the player signs in to the platform, or registers. */
export class AccountLogin extends CmpBse {
  declare static readonly I: AccountLogin | null;

  /** Opens the page under `parent`; when it is open already, lets the player try again. */
  static show(parent: Node | null | undefined): void {
    if (!parent) return;
    mustLoad.prefab('p/m/login/accountLogin', parent, (prefab) => {
      if (AccountLogin.I) AccountLogin.I.waiting = false;
      else parent.addChild(instantiate(prefab));
    });
  }

  title!: Label;
  form!: Node;
  rowTemplate!: Node;
  BtnSubmit!: Node;
  BtnSwitch!: Node;

  private rows: RegItems[] = [];
  private registering = false;
  private mark: Node | null = null;

  /** No second request goes out, and the player sees that one is under way. */
  private get waiting(): boolean {
    return this.mark !== null;
  }

  private set waiting(on: boolean) {
    // The old mark goes first, so setting true twice leaves one mark and not two.
    this.mark?.destroy();
    this.mark = on ? drawMark() : null;
    if (this.mark) this.node.addChild(this.mark);
  }

  override onLoad(): void {
    UIMgr.I.clk(this.BtnSubmit, this.submit, this);
    UIMgr.I.clk(this.BtnSwitch, () => this.showForm(!this.registering), this);
  }

  override start(): void {
    this.showForm(false);
  }

  close(): void {
    this.colse();
  }

  private showForm(registering: boolean): void {
    this.registering = registering;
    this.title.string = registering ? '注册账号' : '账号登录';
    this.BtnSubmit.need('Label').$Label!.string = registering ? '注册' : '登录';
    this.BtnSwitch.need('Label').$Label!.string = registering ? '返回登录' : '注册账号';
    // The old rows are hidden before the field is replaced, since afterwards nothing here refers
    // to them.
    for (const row of this.rows) row.hide();
    this.rows = (registering ? [ACCOUNT, PASSWORD, REPEAT] : [ACCOUNT, PASSWORD]).map((row) => this.addRow(row));
    const last = iOSSDK.I.getAccList().findLast(({ type }) => type === AccountKind.password);
    // Fills in the password account nearest the end of the saved list, but only for signing in.
    if (last && !registering) this.rows[0].Input.string = last.acc;
  }

  private addRow(record: FormRow): RegItems {
    const row = instantiate(this.rowTemplate).need('', RegItems);
    row.node.active = true;
    this.form.addChild(row.node);
    row.updateUi(record);
    // The return key in a row submits the whole form, as the button does.
    row.Input.node.on('editing-return', this.submit, this);
    return row;
  }

  private submit(): void {
    if (this.waiting) return;
    // Signing in has no third row, so repeat takes the password's value and the comparison below
    // passes. The default replaces undefined only: an empty text in that row still fails to match.
    const [account, password, repeat = password] = this.rows.map((row) => row.getInputValue().value);
    if (!account.trim() || !password) {
      MsgToast.ShowWithColor('请输入账号和密码');
    } else if (repeat !== password) {
      MsgToast.ShowWithColor('两次输入的密码不一致');
    } else {
      this.waiting = true;
      const onFailure = () => {
        this.waiting = false;
      };
      iOSSDK.I.regRequest(account.trim(), password, 'account', onFailure, this.registering ? 'register' : '');
    }
  }
}
