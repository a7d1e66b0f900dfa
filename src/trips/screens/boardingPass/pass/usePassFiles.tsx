import { useEffect, useRef, useState } from 'react';
import { Image } from 'react-native';
import { rememberPerson } from '../../../../common/person';
import { logFailure } from '../../../../common/safeLog';
import { forgetSharedPasses, sharePass } from '../../../../platform/sharePass';
import { addWalletPass } from '../../../../platform/walletPasses';
import { FailureIcon } from '../../../domain/icons/feedbackIcons';
import { BoardingPassFormat } from '../../../services/boardingPass/checkInTables';
import { getBase64URL } from '../../../services/boardingPass/passFile';
import type { ShowSnackbar } from '../../kit/snackbar/withSnackbarWrapper';
import type { PassLog } from '../passLog';

type PassCode = { uri: string; ratio?: number };

async function getBoardingPassData(getFile: () => Promise<string>): Promise<PassCode> {
  const uri = `data:image/png;base64,${await getFile()}`;
  return new Promise((resolve, reject) =>
    Image.getSize(
      uri,
      (width, height) => resolve({ uri, ratio: width && height ? width / height : undefined }),
      reject,
    ),
  );
}

type PassIds = { passengerLegId?: string; transactionId?: string | number };

export function usePassCode({ passengerLegId, transactionId }: PassIds) {
  const [code, setCode] = useState<PassCode>();
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading');
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `attempt` loads the same code again
  useEffect(() => {
    if (!passengerLegId) return;
    let isCurrent = true;
    setState('loading');
    const format = BoardingPassFormat.MOBILE;
    getBoardingPassData(() => getBase64URL({ passengerLegId, transactionID: transactionId, format })).then(
      (loaded) => {
        if (!isCurrent) return;
        setCode(loaded);
        setState('ready');
      },
      (error) => {
        logFailure('Boarding pass QR generation error', error);
        if (isCurrent) setState('failed');
      },
    );
    // A late response must not show another passenger's code under this name.
    return () => {
      isCurrent = false;
    };
  }, [passengerLegId, transactionId, attempt]);
  return { code, state, retry: () => setAttempt(attempt + 1) };
}

const actions = {
  view: {
    press: 'BOARDING_PASS_VIEW_PRESS',
    failed: 'BOARDING_PASS_VIEW_FAILED',
    logLine: 'Boarding pass view error',
    text: 'BoardingPassViewAndDownloadFailedMessage',
  },
  download: {
    press: 'BOARDING_PASS_DOWNLOAD_PRESS',
    failed: 'BOARDING_PASS_DOWNLOAD_FAILED',
    logLine: 'Boarding pass download error',
    text: 'BoardingPassViewAndDownloadFailedMessage',
  },
  wallet: {
    press: 'ADD_TO_WALLET_PRESS',
    failed: 'ADD_TO_WALLET_FAILED',
    logLine: 'Add to wallet failed',
    text: 'BoardingPassAddToAppleWalletFailedMessage',
  },
} as const;
type Action = keyof typeof actions;

type Options = PassIds & { guid: string; log: PassLog; showSnackbar?: ShowSnackbar };

/**
 * Returns the actions for the boarding pass on the screen. Each one requests the file again. The app keeps no file
 * after the page has closed.
 */
export function usePassFiles({ passengerLegId, transactionId, guid, log, showSnackbar }: Options) {
  const [busy, setBusy] = useState<readonly Action[]>([]);
  const [pdf, setPdf] = useState<{ name: string; path: string }>();
  const [isViewerOpen, setViewerOpen] = useState(false);
  useEffect(() => forgetSharedPasses, []);

  // A requested file is still delivered after its page has closed, but not after another person has signed in.
  const [isSamePerson] = useState(rememberPerson);
  const shownLegId = useRef(passengerLegId);
  shownLegId.current = passengerLegId;
  const getPdf = () =>
    getBase64URL({ passengerLegId, transactionID: transactionId, format: BoardingPassFormat.PDF });
  const handlers: Record<Action, () => Promise<void>> = {
    async view() {
      const path = `data:application/pdf;base64,${await getPdf()}`;
      // Do not open the file if the traveller has switched to another pass in the meantime.
      if (shownLegId.current !== passengerLegId) return;
      setPdf({ name: globalThis.iLn.SelfServeResources.BoardingPassPDFName, path });
      setViewerOpen(true);
    },
    async download() {
      const { BoardingPassPDFName, BoardingPassShareTitle } = globalThis.iLn.SelfServeResources;
      const file = await getPdf();
      if (isSamePerson()) await sharePass(file, BoardingPassPDFName, BoardingPassShareTitle);
    },
    async wallet() {
      const format = BoardingPassFormat.WALLET;
      const file = await getBase64URL({ passengerLegId, transactionID: transactionId, format });
      if (isSamePerson()) await addWalletPass(file);
    },
  };

  const running = useRef(new Set<string>()).current;
  /**
   * Runs an action and resolves to whether it succeeded. Tells the traveller about a failure, and ignores a second tap
   * while the action is running.
   */
  const run = async (action: Action): Promise<boolean> => {
    const task = `${action} ${passengerLegId}`;
    if (running.has(task)) return false;
    running.add(task);
    const { press, failed, logLine, text } = actions[action];
    log(press, { guid }, [{}, { guid }]);
    setBusy((before) => [...before, action]);
    try {
      await handlers[action]();
      return true;
    } catch (reason) {
      logFailure(logLine, reason);
      const error = reason instanceof Error ? reason.message : '';
      log(failed, { error, guid }, [{ error }, { error, guid }]);
      showSnackbar?.({
        text: globalThis.iLn.SelfServeResources[text],
        icon: <FailureIcon height={28} width={28} />,
      });
      return false;
    } finally {
      running.delete(task);
      setBusy((before) => before.filter((one) => one !== action));
    }
  };

  return {
    isBusy: (...which: Action[]) => which.some((action) => busy.includes(action)),
    onBoardingPassView: () => void run('view'),
    onBoardingPassDownload: () => void run('download'),
    onBoardingPassDownloadAndView: async () => {
      if (await run('view')) await run('download');
    },
    onAddToWallet: () => void run('wallet'),
    viewer: { fileName: pdf?.name, filePath: pdf?.path, visible: isViewerOpen, setVisible: setViewerOpen },
  };
}

export type PassFiles = ReturnType<typeof usePassFiles>;
