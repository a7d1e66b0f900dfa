import { FailureIcon } from '../../domain/icons/feedbackIcons';
import type { InvoiceFile } from '../../services/invoice/invoiceActions';
import { createPDF } from './createPDF';
import type { ShowSnackbar } from './snackbar/withSnackbarWrapper';

/** Opens the phone's share sheet with the receipt, or shows a notice if that fails. */
export async function downloadInvoice(invoice: InvoiceFile | undefined, showSnackbar: ShowSnackbar) {
  if (await createPDF(invoice?.fileContent, invoice?.fileName)) return;
  const { DownloadInvoiceFailed } = globalThis.iLn.SelfServeResources;
  showSnackbar({ text: DownloadInvoiceFailed, icon: <FailureIcon height={28} width={28} /> });
}
