export const Header = { bookByCallPopupPhoneNo: '1-888-555-0142' };
