#include "src/features/social/profile/PhotoFrame.h"

#include <utility>

#include "src/platform/ZMPManagerAndroid.h"

PhotoFrame::PhotoFrame(UserPhotoSprite* photo) : photo_(photo) {
  if (photo) addChild(photo);
}

void PhotoFrame::openAlbum() {
  isAlbumOpen_ = true;
  platform().OpenPhotoAlbum({this, &PhotoFrame::onPicked});
}

void PhotoFrame::onExit() {
  if (std::exchange(isAlbumOpen_, false)) platform().CloseKeyBoard();  // also closes the album
  Node::onExit();
}

void PhotoFrame::onPicked(Texture* picked) {
  isAlbumOpen_ = false;
  if (!photo_ || !picked) return;
  photo_->show(picked);
  hasNewPhoto_ = true;
}
