import PdfRendererView from 'react-native-pdf-renderer'

export type PdfProps = {
  /** on this phone */
  file: string
  /** with the number of pages, where that can be told */
  onLoad: (pages: number | null) => void
  onFail: () => void
}

export const pdfIsAvailable: boolean = true

/** In pixels, the longer side of a page. Half of it blurs when the guest comes close; Android draws no picture of more than 100 MB. */
const sharpest = 4096

/** A document that fills its box. */
export const Pdf = ({ file, onLoad, onFail }: PdfProps) => (
  <PdfRendererView
    source={file}
    maxPageResolution={sharpest}
    onPageChange={(page, pages) => page === 0 && onLoad(pages)}
    onError={onFail}
    style={{ flex: 1 }}
  />
)
