#include "src/features/social/profile/PhotoFrame.h"

#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/UserPhotoSprite.h"

PhotoFrame::PhotoFrame(Sprite* photo, float width) : photo_(photo), width_(width) {
  if (!photo) return;
  photo->setAnchor({0, 0});
  addChild(photo);
}

void PhotoFrame::pick() { ZMPManagerAndroid::getInstance()->OpenPhotoAlbum({this, &PhotoFrame::take}); }

void PhotoFrame::take(Texture* picked) {
  if (!photo_ || !picked) return;
  showPhoto(*photo_, picked, width_);
  isChanged_ = true;
}
