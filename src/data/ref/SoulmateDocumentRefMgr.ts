import { refMgr } from './RefMgr';

/** What is known of each soulmate. */
export const SoulmateDocumentRefMgr = refMgr('SoulmateDocumentRef', ({ rows }) => ({
  getDocumentsOf: (soulmateRefId: number) => rows.filter(row => row.soulmateRefId === soulmateRefId),
}));
