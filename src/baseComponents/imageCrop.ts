export enum FieldNameImageUpload {
  ICON = 'iconId',
  BACKGROUND_IMG = 'backgroundImgId',
}

type CropSize = { width?: number; height?: number };

// Output sizes in pixels. An empty one leaves the size to the cropper.
export const groupProfileImageCropRatio: Record<FieldNameImageUpload, CropSize> = {
  [FieldNameImageUpload.BACKGROUND_IMG]: { width: 1200, height: 600 },
  [FieldNameImageUpload.ICON]: {},
};

export const userProfileImageCropRatio: Record<'backgroundImgUrl' | 'avatar', CropSize> = {
  backgroundImgUrl: { width: 1080, height: 475 },
  avatar: {},
};

export const seriesCoverCropRatio = { width: 1080, height: 360 };
