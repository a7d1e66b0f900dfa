import { Image, View } from 'react-native';
import { isIOS } from '../../../../common/platformValues';
import { CDN_URL } from '../../../../kit/addresses/pictureAddresses';
import { Button } from '../../../../kit/controls/Button';
import { Touchable } from '../../../../kit/controls/Touchable';
import { Loader } from '../../../../kit/pictures/LoadingScreen';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { boardingPassDetailsStyles } from './boardingPassDetailsStyles';
import type { PassFiles } from './usePassFiles';

/** Only iPhones have a wallet for passes. */
export function PassButtons({ files, isNewer }: { files: PassFiles; isNewer: boolean }) {
  const styles = boardingPassDetailsStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  if (isNewer)
    return (
      <View style={styles.buttons}>
        {isIOS && (
          <Button
            type="OUTLINE"
            haptics
            loader={files.isBusy('wallet')}
            onPress={files.onAddToWallet}
            containerStyle={styles.button}
            testID="boarding-pass-add-to-wallet"
          >
            {texts.AddToAppleWallet}
          </Button>
        )}
        <Button
          type="PRIMARY"
          haptics
          loader={files.isBusy('view', 'download')}
          onPress={files.onBoardingPassDownloadAndView}
          containerStyle={styles.button}
          testID="boarding-pass-view-and-download-button"
        >
          {texts.BoardingPassViewAndDownload}
        </Button>
      </View>
    );
  return (
    <>
      <View style={styles.buttons}>
        <Button
          type="OUTLINE"
          haptics
          loader={files.isBusy('view')}
          onPress={files.onBoardingPassView}
          containerStyle={styles.button}
          testID="boarding-pass-view-button"
        >
          {texts.View}
        </Button>
        <Button
          type="PRIMARY"
          haptics
          loader={files.isBusy('download')}
          onPress={files.onBoardingPassDownload}
          containerStyle={styles.button}
          testID="boarding-pass-download-button"
        >
          {texts.ReceiptDownload}
        </Button>
      </View>
      {isIOS && (
        <Touchable
          haptics
          onPress={files.onAddToWallet}
          style={styles.wallet}
          testID="boarding-pass-addtowallet-touchable"
        >
          <Image
            source={{ uri: CDN_URL.boardingPass.appleWallet }}
            resizeMode="contain"
            style={styles.badge}
            aria-hidden
          />
          <ResponsiveText style={styles.walletText}>{texts.AddToAppleWallet}</ResponsiveText>
          <View style={styles.walletLoader}>
            {files.isBusy('wallet') && <Loader size="small" backgroundColor="transparent" />}
          </View>
        </Touchable>
      )}
    </>
  );
}
