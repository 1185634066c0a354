import { type ReactNode, useState } from 'react';
import { ScrollView } from 'react-native';
import type { UploadedFile } from '#/api/APIClient';
import { useApi } from '#/api/ApiProvider';
import { Button } from '#/components/Button';
import { Text } from '#/components/Text';
import { pickFile } from '#/media/pickFile';
import { useOpenAttachment } from '#/media/useOpenAttachment';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import { GallerySection } from './GallerySection';

/** Opens every screen for photos, codes and files, and shows what comes back. */
export function MediaGallery() {
  const screens = useUtilityScreens();
  const { client } = useApi();
  const openAttachment = useOpenAttachment();
  const [file, setFile] = useState<UploadedFile>();
  const [photo, setPhoto] = useState<string>();
  const [results, setResults] = useState<Record<string, string[]>>({});

  const report = (name: string, result: string) =>
    setResults((results) => ({ ...results, [name]: [...(results[name] ?? []), result.slice(0, 200)] }));

  const takePhoto = (uri: string) => {
    setPhoto(uri);
    report('Camera', uri);
  };

  const upload = async () => {
    const picked = await pickFile((busy) => report('Document', busy ? 'picking' : 'picked'));
    if (!picked?.name) return;
    const uploaded = await client.uploadFile(picked.uri, picked.name);
    setFile(uploaded);
    report('Document', `uploaded ${uploaded.fileName}`);
  };

  const remove = async (close: () => void) => {
    report('Document', 'removing');
    await new Promise((resolve) => setTimeout(resolve, 700));
    report('Document', 'removed');
    close();
  };

  const section = (name: string, buttons: ReactNode) => (
    <GallerySection title={name}>
      {buttons}
      {results[name] && <Text>{results[name].join('\n')}</Text>}
    </GallerySection>
  );

  return (
    <ScrollView style={{ flex: 1, backgroundColor: '#fff' }}>
      {section(
        'Camera',
        <Button onPress={() => screens.showCamera({ onFinish: takePhoto })}>Take a photo</Button>,
      )}
      {section(
        'CameraRoll',
        <>
          <Button
            onPress={() =>
              screens.showCameraRoll({
                isMultiple: true,
                onSubmit: (uris) => report('CameraRoll', uris.join(', ')),
              })
            }
          >
            Choose photos
          </Button>
          <Button
            kind="outlined"
            onPress={() =>
              screens.showCameraRoll({
                isMultiple: false,
                onSubmit: (uris) => report('CameraRoll', uris.join(', ')),
              })
            }
          >
            Choose one photo
          </Button>
        </>,
      )}
      {section(
        'BarcodeScanner',
        <>
          <Button
            onPress={() =>
              screens.showBarcodeScanner({ onScan: ({ barcode }) => report('BarcodeScanner', barcode) })
            }
          >
            Scan a code
          </Button>
          <Button
            kind="outlined"
            onPress={() =>
              screens.showBarcodeScanner({
                onScan: ({ barcode }) => report('BarcodeScanner', barcode),
                closeOnScan: false,
                skipLabel: 'Skip this step',
                onSkip: () => report('BarcodeScanner', 'skipped'),
              })
            }
          >
            Scan and stay
          </Button>
        </>,
      )}
      {section(
        'Image',
        <Button
          disabled={!photo}
          onPress={() =>
            photo && screens.showImage({ image: photo, onRemove: () => report('Image', 'removed') })
          }
        >
          Show the photo
        </Button>,
      )}
      {section(
        'Document',
        <>
          <Button onPress={upload}>Pick and upload</Button>
          <Button
            disabled={!file}
            onPress={() =>
              file && openAttachment({ url: file.url, label: file.fileName, mimeType: file.fileType }, remove)
            }
          >
            Open the document
          </Button>
        </>,
      )}
      {section(
        'PDF',
        <Button
          disabled={!file}
          onPress={() => file && screens.showPDF({ pdf: file.url, onRemove: () => report('PDF', 'removed') })}
        >
          Show as PDF
        </Button>,
      )}
      {section(
        'PreviewUnavailable',
        <Button
          disabled={!file}
          onPress={() =>
            file &&
            screens.showPreviewUnavailable({
              url: file.url,
              fileName: '../../x.txt',
              onShare: ({ name }) => report('PreviewUnavailable', `shared ${name}`),
            })
          }
        >
          Show without a preview
        </Button>,
      )}
    </ScrollView>
  );
}
