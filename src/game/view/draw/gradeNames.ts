import { Language } from '@/data/Language';

/** What players call the grades, from 1 on. */
export const gradeNames = () => ['', Language.p915, Language.p916, Language.p917, Language.p918, Language.p919];
