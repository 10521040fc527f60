import { navigate } from '../../../core/navigation.ts';
import { HelmetWrapper } from '../PageHead.tsx';
import { ErrorView } from './ErrorInfo.tsx';

export default function NotFound() {
  return (
    <div className="main page-wrap blocking-page">
      <HelmetWrapper title="titles.404" />
      <ErrorView status={404} onGoHome={() => navigate('/')} />
    </div>
  );
}
