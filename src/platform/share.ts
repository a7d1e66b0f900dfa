import { Share } from 'react-native';

/** Opens the share sheet; resolves with whether the text was handed on. */
export async function shareText(text: string): Promise<boolean> {
  const { action } = await Share.share({ message: text });
  return action === Share.sharedAction;
}
