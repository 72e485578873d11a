import type { PdfProps } from './pdf'

export type { PdfProps }

/** Some browsers can only download PDFs. Safari before 16.4 can show them, but lacks this property. */
export const pdfIsAvailable: boolean = navigator.pdfViewerEnabled ?? true

/** Hides the toolbar of the browser's viewer, which reads its options after the "#". URLs of stored files already have their path there. */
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
