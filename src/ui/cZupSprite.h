#pragma once

#include "engine/Sprite.h"

/// A sprite whose picture is given back when the last one that shows it goes.
class cZupSprite : public Sprite {
 public:
  using Sprite::Sprite;
  ~cZupSprite() override;
};

// Pictures by name, as in app/ZupUtility.h. Null when there is no such picture.
namespace ZupUtility {

cZupSprite* initZupSprite(const std::string& name, const std::string& folder = "");
cZupSprite* initZupSpriteJpg(const std::string& name);
cZupSprite* makeZupSprite(const std::string& name, const std::string& folder, Point position, Point anchor);

}  // namespace ZupUtility
