/*
 * Reads the legal texts from files and lays them out as rows, the same text under several ids.
 */
import { readFileSync } from 'node:fs';

/**
 * Trimming comes first, or a newline at the end of the file would become a line break, too.
 */
const read = (name: string) =>
  readFileSync(new URL(`legal/${name}.txt`, import.meta.url), 'utf8')
    .trim()
    .replaceAll('\n', '<br>');

const link = (id: number, name: string) => `<span href='${id}' color='#097298'>《${name}》</span>`;

/**
 * The ids passed in must be those of rows in the table below, as they become the targets of the
 * links.
 */
const reminder = (agreement: [number, string], privacy: number) =>
  read('rights-reminder')
    .replace('{agreement}', link(...agreement))
    .replace('{privacy}', link(privacy, '隐私政策'));

const agreement = read('user-agreement');
const privacy = read('privacy-policy');

/** Legal texts that are shown before login. Channels differ in how they name the agreement. */
export default {
  file: 'preRef',
  columns: ['id', 'desc', 'name'],
  rows: [
    [1001, read('age-notice'), '适龄提示'],
    [1002, reminder([1003, '用户协议'], 1004), '用户权益提醒'],
    [1003, agreement, '用户协议'],
    [1004, privacy, '隐私政策'],
    [1005, agreement, '用户注册服务协议'],
    [1006, privacy, '隐私政策'],
    [1007, reminder([1005, '用户注册服务协议'], 1006), '用户权益提醒'],
    [1008, agreement, '用户注册服务协议'],
    [1009, privacy, '隐私政策'],
    [1010, reminder([1008, '用户注册服务协议'], 1009), '用户权益提醒'],
  ],
};
