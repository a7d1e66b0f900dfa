import { SUPPORT_PHONE } from '../../../common/tables/addresses';

export const Header = { bookByCallPopupPhoneNo: SUPPORT_PHONE };
