import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { openUrl } from '../../../platform/openUrl';
import type { ArticleNode } from '../../../utils/articleBody';
import { isMediaSourceSupported } from '../embed/mediaEmbed';
import { useMediaEmbedStore } from '../embed/mediaEmbedStore';

function play(url: string) {
  if (isMediaSourceSupported(url)) useMediaEmbedStore.getState().actions.open(url);
  else void openUrl(url);
}

/** Stands for a video, and plays it. */
export const ArticleMediaEmbed = ({ data: { url = '' } }: { data: ArticleNode }) => (
  <TextComponentV45
    role="button"
    variant="bodyMSemiBold"
    color={colorTokens.colorTextBodyPurple}
    className="mb-small"
    onPress={() => play(url)}
  >
    🎬 Media Embed
  </TextComponentV45>
);
