import type { PdfProps } from './pdf'

export type { PdfProps }

/** Some browsers can only download PDFs. */
export const pdfIsAvailable: boolean = navigator.pdfViewerEnabled

/** Hides the browser's toolbar. Its viewer reads these options after the "#", where the address of a stored file already has its path. */
const withoutToolbar = (file: string) => `${file}${file.includes('#') ? '&' : '#'}toolbar=0&navpanes=0&view=FitH`

export const Pdf = ({ file, onLoad, onFail }: PdfProps) => (
  <iframe
    title="Document"
    src={withoutToolbar(file)}
    onLoad={() => onLoad(null)}
    onError={onFail}
    style={{ flex: 1, width: '100%', border: 0 }}
  />
)
