#pragma once

#include "engine/Sprite.h"

/// A sprite that tells the texture cache when nothing shows its picture any more. The cache may remove the picture
/// then.
class cZupSprite : public Sprite {
 public:
  using Sprite::Sprite;
  ~cZupSprite() override;
};

// These functions create sprites from pictures by name, as in app/ZupUtility.h. They return null if there is no such
// picture.
namespace ZupUtility {

cZupSprite* initZupSprite(const std::string& name, const std::string& folder = "");
cZupSprite* initZupSpriteJpg(const std::string& name);
cZupSprite* makeZupSprite(const std::string& name, const std::string& folder, Point position, Point anchor);

}  // namespace ZupUtility
