#include "src/features/social/profile/PhotoFrame.h"

#include "src/platform/ZMPManagerAndroid.h"

PhotoFrame::PhotoFrame(UserPhotoSprite* photo) : photo_(photo) {
  if (photo) addChild(photo);
}

void PhotoFrame::pick() { platform().OpenPhotoAlbum({this, &PhotoFrame::take}); }

void PhotoFrame::take(Texture* picked) {
  if (!photo_ || !picked) return;
  photo_->show(picked);
  isChanged_ = true;
}
