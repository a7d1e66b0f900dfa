export const selfServeChat = {
  ChatbotMinimiseAlertTitle: 'Leave the chat?',
  ChatbotMinimiseAlertDescription:
    "We're still here for you{{customer_name}}. You can come back to this chat until you open a trip from your list, or end it now.",
  ContinueLater: 'Continue later',
  QuitNow: 'End chat',
  /** Suggested questions by kind of booking, as JSON. */
  ChatInputPrompts: JSON.stringify({
    CCDBooking: ['How can I pay with another card?'],
    CCVBooking: ['How do I verify my card?'],
    ScheduleChangeBooking: ['What are my options for the new flight times?'],
    UpcomingBooking: ['Can I change my flight?', 'How do I add a bag?'],
    DefaultPrompts: ['What is the status of my booking?'],
    CompletedBooking: ['Can I have a receipt?'],
    CancelledBooking: ['When will I get my refund?'],
    HotelBooking: ['Can I check in early?'],
    CarBooking: ['What do I need to pick up my car?'],
    AirportTaxiBooking: ['Where will my driver meet me?'],
    DpBooking: ['Can I change a part of my package?'],
  }),
  ChatWithUs: 'Chat with us',
  UnreadMessages: 'Chat with us, new messages: {count}',
  MinimizeChat: 'Minimize the chat',
  DefaultChatPlaceholder: 'Ask us about your trip',
  ChatPlaceholderForCCD: 'Card declined? We can help',
};
