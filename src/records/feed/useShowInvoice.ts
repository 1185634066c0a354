import { useUtilityScreens } from '#/navigation/useUtilityScreens';

/** Opens an invoice's PDF, if it has one. */
export function useShowInvoice() {
  const { showPDF } = useUtilityScreens();
  return ({ pdfUrl }: { pdfUrl?: string | null }) => {
    if (pdfUrl) showPDF({ pdf: pdfUrl });
  };
}
