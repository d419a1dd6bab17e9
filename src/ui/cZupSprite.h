#pragma once

#include "engine/Sprite.h"

/// A sprite that tells the texture cache when it is deleted and nothing else shows its picture. The cache may then
/// remove the picture.
class cZupSprite : public Sprite {
 public:
  using Sprite::Sprite;
  ~cZupSprite() override;
};

namespace ZupUtility {

// These functions create a sprite that shows the picture with this name. They return null if there is no such
// picture.
/// Loads a PNG file. The name may lack the ".png" at its end.
cZupSprite* initZupSprite(const std::string& name, const std::string& folder = "");
/// Loads a JPEG file. The name may lack the ".jpg" at its end.
cZupSprite* initZupSpriteJpg(const std::string& name);
/// Like initZupSprite(), but also sets the position and the anchor of the sprite.
cZupSprite* makeZupSprite(const std::string& name, const std::string& folder, Point position, Point anchor);

}  // namespace ZupUtility
