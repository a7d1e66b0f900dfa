import type { Reducer, UnknownAction } from 'redux';
import {
  addAgentMessage,
  resetChatbot,
  setChatbotVisible,
  setMinimizeTriggered,
} from '../chatState/chatActions';
import { ChatbotReducer } from '../chatState/chatReducer';
import {
  setAddonsEnhancement,
  setAddonsEnhancementExperimentLoader,
  setWhatCanWeHelpSectionExperiment,
} from '../global/experiments';
import {
  resetStore,
  setCartUpdated,
  setRedirection,
  setSnackbar,
  setUid,
  setVqTravler,
} from '../global/globalActions';
import { GlobalReducer } from '../global/globalReducer';
import { setCoachMarksHighlightedArea, setCoachMarksShown } from '../tours/coachMarksActions';
import { CoachMarksReducer } from '../tours/coachMarksReducer';

type Case = [what: string, reducer: unknown, actions: UnknownAction[], state: object];

test.each<Case>([
  [
    'each change of the cart is a new value',
    GlobalReducer,
    [setCartUpdated(true), setCartUpdated(true), setCartUpdated(true)],
    { cartUpdated: 3 },
  ],
  [
    'a cart that was read starts anew',
    GlobalReducer,
    [setCartUpdated(true), setCartUpdated(false)],
    { cartUpdated: false },
  ],
  [
    'the ids of who left go, those of the device stay',
    GlobalReducer,
    [setUid('u1'), setVqTravler({ VQUserId: '1', ProfileUserId: 'abc' }), resetStore()],
    { uid: 'u1', vqUserId: null, profileUserId: null },
  ],
  [
    'no redirection clears the one before',
    GlobalReducer,
    [setRedirection({ screen: 'Booking', payload: 1 }), setRedirection()],
    { redirectToScreen: undefined, redirectPayload: undefined },
  ],
  ['no message is an empty one', GlobalReducer, [setSnackbar()], { snackbar: {} }],
  [
    'an experiment that is asked again keeps its answer meanwhile',
    GlobalReducer,
    [setAddonsEnhancement(true), setAddonsEnhancementExperimentLoader()],
    {
      addonsEnhancementExperiment: true,
      addonsEnhancementExperimentLoader: true,
      userAssignedToAddonsEnhancementExperiment: true,
    },
  ],
  [
    'the help section has no assignment',
    GlobalReducer,
    [setWhatCanWeHelpSectionExperiment('variation')],
    { whatCanWeHelpSectionExperiment: 'variation', whatCanWeHelpSectionExperimentLoader: false },
  ],
  [
    'a message that nobody could read counts',
    ChatbotReducer,
    [addAgentMessage('Hi'), addAgentMessage()],
    { agentMsgs: ['Hi'], unreadMsgCount: 2 },
  ],
  [
    'a chat that ends while it is being minimised',
    ChatbotReducer,
    [setChatbotVisible(true), setMinimizeTriggered(true), resetChatbot()],
    { chatbotVisible: false, minimizeTriggered: true },
  ],
  [
    'an area measured again takes the place of the old one alone',
    CoachMarksReducer,
    [
      setCoachMarksHighlightedArea({ SHARE_ICON: { top: 1, left: 1 }, VIEW_DETAILS: { top: 2 } }),
      setCoachMarksHighlightedArea({ SHARE_ICON: { top: 3 } }),
    ],
    { coachMarksHighlightedArea: { SHARE_ICON: { top: 3 }, VIEW_DETAILS: { top: 2 } } },
  ],
  [
    'a tour that ends is ready for the next',
    CoachMarksReducer,
    [setCoachMarksShown(true, 'seat_map', 'SELECT_SEAT', true), setCoachMarksShown(false)],
    { coachMarksShown: false, activeCoachMarkId: undefined, coachMarksPageUnderScroll: true },
  ],
])('%s', (_, reducer, actions, state) =>
  expect(actions.reduce(reducer as Reducer<object>, undefined)).toMatchObject(state),
);
