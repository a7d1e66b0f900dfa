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
    'each change of the cart gives a new value',
    GlobalReducer,
    [setCartUpdated(true), setCartUpdated(true), setCartUpdated(true)],
    { cartUpdated: 3 },
  ],
  [
    'reading the cart resets its counter',
    GlobalReducer,
    [setCartUpdated(true), setCartUpdated(false)],
    { cartUpdated: false },
  ],
  [
    "signing out clears the member's ids and keeps the device's id",
    GlobalReducer,
    [setUid('u1'), setVqTravler({ VQUserId: '1', ProfileUserId: 'abc' }), resetStore()],
    { uid: 'u1', vqUserId: null, profileUserId: null },
  ],
  [
    'an empty redirection clears the previous one',
    GlobalReducer,
    [setRedirection({ screen: 'Booking', payload: 1 }), setRedirection()],
    { redirectToScreen: undefined, redirectPayload: undefined },
  ],
  ['a missing message is stored as an empty one', GlobalReducer, [setSnackbar()], { snackbar: {} }],
  [
    'an experiment keeps its variation while it is requested again',
    GlobalReducer,
    [setAddonsEnhancement(true), setAddonsEnhancementExperimentLoader()],
    {
      addonsEnhancementExperiment: true,
      addonsEnhancementExperimentLoader: true,
      userAssignedToAddonsEnhancementExperiment: true,
    },
  ],
  [
    'the experiment of the help section stores its variation',
    GlobalReducer,
    [setWhatCanWeHelpSectionExperiment('variation')],
    { whatCanWeHelpSectionExperiment: 'variation', whatCanWeHelpSectionExperimentLoader: false },
  ],
  [
    'an agent message without text counts as unread',
    ChatbotReducer,
    [addAgentMessage('Hi'), addAgentMessage()],
    { agentMsgs: ['Hi'], unreadMsgCount: 2 },
  ],
  [
    'ending the chat keeps a running request to minimise it',
    ChatbotReducer,
    [setChatbotVisible(true), setMinimizeTriggered(true), resetChatbot()],
    { chatbotVisible: false, minimizeTriggered: true },
  ],
  [
    'a new measurement replaces only its own highlighted area',
    CoachMarksReducer,
    [
      setCoachMarksHighlightedArea({ SHARE_ICON: { top: 1, left: 1 }, VIEW_DETAILS: { top: 2 } }),
      setCoachMarksHighlightedArea({ SHARE_ICON: { top: 3 } }),
    ],
    { coachMarksHighlightedArea: { SHARE_ICON: { top: 3 }, VIEW_DETAILS: { top: 2 } } },
  ],
  [
    'a tour that ends resets its state for the next one',
    CoachMarksReducer,
    [setCoachMarksShown(true, 'seat_map', 'SELECT_SEAT', true), setCoachMarksShown(false)],
    { coachMarksShown: false, activeCoachMarkId: undefined, coachMarksPageUnderScroll: true },
  ],
])('store state: %s', (_, reducer, actions, state) =>
  expect(actions.reduce(reducer as Reducer<object>, undefined)).toMatchObject(state),
);
