import { Language } from '@/data/Language';
import { type Account, type Fault, UserType } from '@/login/services';
import type { Service, Site } from '.';

const NAME = /^[a-z\d]{4,20}$/;
const PASSWORD = /^[\x21-\x7e]{6,32}$/;

/** Phones like to begin a name with a capital. */
const read = (fields: URLSearchParams) =>
  [fields.get('account')?.toLowerCase() ?? '', fields.get('password') ?? ''] as const;

const enter = ({ accounts, testers }: Site, openId: string): Account => ({
  ...accounts.ticket(openId, testers ? UserType.tester : UserType.player),
  token: accounts.token(openId),
  device: accounts.device(openId),
});

/** By account and password, or by the token that a device got before. */
export const login: Service = async (site, fields): Promise<Account | Fault> => {
  const { accounts } = site;
  const token = fields.get('token');
  if (token) {
    const openId = accounts.ownerOf(token);
    return openId ? enter(site, openId) : { fault: Language.p522 };
  }
  const [account, password] = read(fields);
  if (!account || !password) return { fault: Language.p515 };
  const device = fields.get('device') ?? '';
  if (accounts.isGuessed(account, device)) return { fault: '密码错误次数过多，请稍后再试' };
  const openId = await accounts.open(account, password, device);
  return openId ? enter(site, openId) : { fault: '账号或密码错误' };
};

/** Without a name it makes a guest, whom only his token lets in again. */
export const register: Service = async (site, fields): Promise<Account | Fault> => {
  const [account, password] = read(fields);
  if (!account) return enter(site, crypto.randomUUID());
  if (!NAME.test(account)) return { fault: '账号须为4至20位字母或数字' };
  if (!PASSWORD.test(password)) return { fault: '密码须为6至32位字母、数字或符号' };
  const openId = await site.accounts.register(account, password, site.accounts.ownerOf(fields.get('token') ?? ''));
  return openId ? enter(site, openId) : { fault: '该账号已被注册' };
};
