#include "engine/RenderTexture.h"

#include "engine/Files.h"
#include "engine/Screen.h"

RenderTexture::RenderTexture(Size size) : pictureSize_(size), sprite_(new Sprite) { addChild(sprite_); }

void RenderTexture::begin() { screen::canvas().beginPicture(pictureSize_, Canvas::Background::transparent); }

void RenderTexture::paint(Node& node) { node.drawWithChildren(screen::canvas(), {}); }

void RenderTexture::end() { sprite_->setTexture(new Texture(screen::canvas().endPicture())); }

bool RenderTexture::saveJpeg(const std::string& deviceName) const {
  return sprite_->texture() && files::makeFolderFor(deviceName) &&
         sprite_->texture()->pixels().saveJpeg(files::toDiskPath(deviceName));
}
