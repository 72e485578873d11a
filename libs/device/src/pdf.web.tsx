import type { PdfProps } from './pdf'

export type { PdfProps }

/** Some browsers only save documents. */
export const pdfIsAvailable: boolean = navigator.pdfViewerEnabled

/** A file's address has its name behind the "#", where browsers also look for how to show a document. */
const withoutTools = (file: string) => `${file}${file.includes('#') ? '&' : '#'}toolbar=0&navpanes=0&view=FitH`

export const Pdf = ({ file, onLoad, onFail }: PdfProps) => (
  <iframe
    title="Document"
    src={withoutTools(file)}
    onLoad={() => onLoad(null)}
    onError={onFail}
    style={{ flex: 1, width: '100%', border: 0 }}
  />
)
