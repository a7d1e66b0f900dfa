/*
 * Chooses the placeholder for a web page that is still loading: nothing when hidden, the chatbot
 * skeleton for `CHATBOT`, and the general loading screen for the other types, including `NONE`.
 */
import { ChatbotSkeleton } from './ChatbotSkeleton';
import { LoadingScreen } from './LoadingScreen';

export const SkeletonType = {
  CHATBOT: 'CHATBOT',
  SEATMAP: 'SEATMAP',
  BAGGAGE_POLICY: 'BAGGAGE_POLICY',
  DEFAULT: 'DEFAULT',
  NONE: 'NONE',
} as const;
export type SkeletonType = keyof typeof SkeletonType;

type WebViewSkeletonProps = { skeletonType?: SkeletonType; visible?: boolean };

export function WebViewSkeleton({ skeletonType = 'DEFAULT', visible = true }: WebViewSkeletonProps) {
  if (!visible) return null;
  return skeletonType === 'CHATBOT' ? <ChatbotSkeleton /> : <LoadingScreen />;
}
