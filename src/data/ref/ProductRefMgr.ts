import { refMgr } from './RefMgr';

/** What is sold for money. `payType` says whose offer it is, `reward` what it brings where no feature hands it over. */
export const ProductRefMgr = refMgr('ProductRef', ({ by, rows }) => ({
  getProductRefById: by('refId'),
  getAllProducts: () => rows,
  getProducts: (payType: number) => rows.filter(row => row.payType === payType),
}));
