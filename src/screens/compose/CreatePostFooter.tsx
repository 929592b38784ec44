import { StyleSheet, View } from 'react-native';

import { MentionBar } from '../../components/Mention/MentionBar';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import { splitAudience } from '../../store/content/compose/postInHand';
import { PostToolbar } from './PostToolbar';

interface CreatePostFooterProps {
  /** The post to which something could be added is not there yet. */
  disabled: boolean;
}

/** The tools of the composer, and over them who may be meant while a name is typed. */
export function CreatePostFooter({ disabled }: CreatePostFooterProps) {
  const audiences = useCreatePostStore((state) => state.createPost.chosenAudiences);
  return (
    <View>
      <PostToolbar disabled={disabled} />
      <View testID="create_post_footer.mention_bar_container" style={styles.bar}>
        <MentionBar groupIds={splitAudience(audiences).groupIds.join(',')} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
});
