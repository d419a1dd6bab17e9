#include "engine/PaintedPicture.h"

#include "engine/Files.h"
#include "engine/Screen.h"

PaintedPicture::PaintedPicture(Size size) : pictureSize_(size), sprite_(new Sprite) { addChild(sprite_); }

void PaintedPicture::begin() { screen::canvas().beginPicture(pictureSize_, Canvas::Background::transparent); }

void PaintedPicture::paint(Node& node) { node.drawWithChildren(screen::canvas(), {}); }

void PaintedPicture::end() { sprite_->setTexture(new Texture(screen::canvas().endPicture())); }

bool PaintedPicture::saveJpeg(const std::string& devicePath) const {
  return sprite_->texture() && files::makeFolderFor(devicePath) &&
         sprite_->texture()->pixels().saveJpeg(files::toDiskPath(devicePath));
}
