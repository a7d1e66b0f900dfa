import { copyText } from './clipboard';

/** Browsers without a share sheet get the text on the clipboard. */
export async function shareText(text: string): Promise<boolean> {
  if (!navigator.share) {
    await copyText(text);
    return true;
  }
  try {
    await navigator.share({ text });
    return true;
  } catch (error) {
    if ((error as Error).name === 'AbortError') return false;
    throw error;
  }
}
