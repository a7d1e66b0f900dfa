import { isAndroid } from '../../../common/platformValues';
import { getUrls } from '../../../kit/addresses/siteAddresses';
import { ChatbotFlowType } from '../../domain/vocabulary/chat';
import { guidInAddress, inQuery, onceEncoded } from '../../services/frame/addressValues';
import { SourceAndroid, SourceIOS } from '../../services/frame/requestSources';
import type { ChatbotPayload } from '../../shell/chatState/chatRecords';

/** Subjects of a chat, as named in the address of the chat page. */
export const FlowTag = {
  MODIFY_BOOKING: 'change_ctd',
  CANCEL_BOOKING: 'cb_cb',
  CCD: 'ccd',
  CCV: 'ccv',
  REFUND_DETAILS: 'bd_acs',
  SCHEDULE_CHANGE: 'scd_ch',
  NAME_CHANGE: 'name_change',
  FUTURE_CREDIT_DETAILS: 'change_fc',
  NEW_LIST: 'new_list',
  HOTEL_CAR: 'nb_hcb',
  CONNECT_TO_AGENT: 'seat_not_available',
  SEAT_FLOW: 'seat_flow',
  BAGGAGE_FLOW: 'baggage_flow',
  DVL: 'dvl',
} as const;

const flowTags: { readonly [Type in ChatbotFlowType]?: string } = {
  [ChatbotFlowType.MODIFICATION]: FlowTag.MODIFY_BOOKING,
  [ChatbotFlowType.CANCELLATION]: FlowTag.CANCEL_BOOKING,
  [ChatbotFlowType.CCD]: FlowTag.CCD,
  [ChatbotFlowType.CCV]: FlowTag.CCV,
  [ChatbotFlowType.REFUND_DETAILS]: FlowTag.REFUND_DETAILS,
  [ChatbotFlowType.SCHEDULE_CHANGE]: FlowTag.SCHEDULE_CHANGE,
  [ChatbotFlowType.NAME_CHANGE]: FlowTag.NAME_CHANGE,
  [ChatbotFlowType.FUTURE_CREDIT_DETAILS]: FlowTag.FUTURE_CREDIT_DETAILS,
  [ChatbotFlowType.HOTEL_CAR]: FlowTag.HOTEL_CAR,
  [ChatbotFlowType.CONNECT_TO_AGENT]: FlowTag.CONNECT_TO_AGENT,
  [ChatbotFlowType.DVL]: FlowTag.DVL,
};

/**
 * Returns the address of the chat page. Without a subject, the address contains the traveller's e-mail instead, for a
 * chat about their trips.
 */
export function chatAddress(chat: ChatbotPayload, email?: string): string {
  const { type, guid, source, chatMedium, refferUrl } = chat;
  const standard = isAndroid ? SourceAndroid : SourceIOS;
  const caller = source ? `${chatMedium ? 'redirect_' : ''}${inQuery(source)}` : standard;
  const tag = type && flowTags[type];
  const pairs = [
    `source=${caller}`,
    tag && `flow_tag=${tag}`,
    !tag && email && `email=${inQuery(email)}`,
    guid && `guid=${guidInAddress(guid)}`,
    chatMedium && `medium=${onceEncoded(chatMedium)}`,
    refferUrl && `refferUrl=${onceEncoded(refferUrl)}`,
    'chse=true',
  ];
  return `${getUrls().CHATBOT}/?${pairs.filter(Boolean).join('&')}`;
}
