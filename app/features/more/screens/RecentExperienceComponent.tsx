import { SafeAreaView } from 'react-native-safe-area-context';

import type { ScreenProps } from '@/routes/screen';

import { useClosingHeader } from '../components/parts';
import { SitePage } from '../components/WebviewComponent';
import { shared } from '../styles';

export default function RecentExperienceComponent({
  route,
}: ScreenProps<{ url?: string; title?: string } | undefined>) {
  const { url, title } = route.params ?? {};
  useClosingHeader(title);
  return (
    <SafeAreaView style={shared.page} edges={['bottom']}>
      <SitePage address={url} title={title} />
    </SafeAreaView>
  );
}
