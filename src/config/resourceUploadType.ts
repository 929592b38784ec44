/** What an upload is for. Types with an underscore go to the file service, the others to the image service. */
export const ResourceUploadType = {
  postContent: 'post:content',
  postVideo: 'post_video',
  postFile: 'post_file',
  articleContent: 'article:content',
  articleCover: 'article:cover',
  commentContent: 'comment:content',
  commentVideo: 'comment_video',
  seriesCover: 'series:cover',
  userAvatar: 'user:avatar',
  userCover: 'user:cover',
  ekyc: 'ekyc',
  groupAvatar: 'group:avatar',
  groupCover: 'group:cover',
  report: 'report',
} as const;
export type ResourceUploadType = (typeof ResourceUploadType)[keyof typeof ResourceUploadType];
