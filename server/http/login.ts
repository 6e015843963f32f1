import { UserType } from '../accounts';
import type { Service } from '.';

const PRACTICE_ACCOUNT = 'practice';

/** Everybody on this machine plays the same practice account. */
export const login: Service = ({ accounts }) => accounts.ticket(PRACTICE_ACCOUNT, UserType.tester);
