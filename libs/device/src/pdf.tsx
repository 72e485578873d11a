import PdfRendererView from 'react-native-pdf-renderer'

export type PdfProps = {
  /** a local file; in browsers also a remote URL */
  file: string
  /** called whenever the first page is shown; `pages` is null if their number is unknown */
  onLoad: (pages: number | null) => void
  onFail: () => void
}

export const pdfIsAvailable: boolean = true

/**
 * For the longer side of a page. With half of this, text is blurred when the guest zooms in. Much more is not possible, because Android
 * cannot draw images of more than 100 MB.
 */
const maxPageSidePx = 4096

/** A PDF viewer that fills its parent. */
export const Pdf = ({ file, onLoad, onFail }: PdfProps) => (
  <PdfRendererView
    source={file}
    maxPageResolution={maxPageSidePx}
    onPageChange={(page, pages) => page === 0 && onLoad(pages)}
    onError={onFail}
    style={{ flex: 1 }}
  />
)
