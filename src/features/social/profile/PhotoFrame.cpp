#include "src/features/social/profile/PhotoFrame.h"

#include <utility>

#include "src/platform/ZMPManagerAndroid.h"

PhotoFrame::PhotoFrame(UserPhotoSprite* photo) : photo_(photo) {
  if (photo) addChild(photo);
}

void PhotoFrame::pick() {
  isPicking_ = true;
  platform().OpenPhotoAlbum({this, &PhotoFrame::take});
}

void PhotoFrame::onExit() {
  if (std::exchange(isPicking_, false)) platform().CloseKeyBoard();
  Node::onExit();
}

void PhotoFrame::take(Texture* picked) {
  isPicking_ = false;
  if (!photo_ || !picked) return;
  photo_->show(picked);
  isChanged_ = true;
}
