#include "src/ui/cZupSprite.h"

#include "src/app/ZupUtility.h"

cZupSprite::~cZupSprite() {
  const Ptr<Texture> picture = texture();
  setTexture(nullptr);
  constexpr int holdersIfUnused = 2;  // the cache and `picture`
  // The picture stays in the cache until the space is needed for others.
  if (picture && picture->holderCount() <= holdersIfUnused) textures::keepForReuse(picture);
}

cZupSprite* ZupUtility::initZupSprite(const std::string& name, const std::string& folder) {
  Texture* texture = initTexture(name, folder);
  return texture ? new cZupSprite(texture) : nullptr;
}

cZupSprite* ZupUtility::initZupSpriteJpg(const std::string& name) {
  Texture* texture = initTextureJpg(name);
  return texture ? new cZupSprite(texture) : nullptr;
}

cZupSprite* ZupUtility::makeZupSprite(const std::string& name, const std::string& folder, Point position,
                                      Point anchor) {
  cZupSprite* sprite = initZupSprite(name, folder);
  if (!sprite) return nullptr;
  sprite->setPosition(position);
  sprite->setAnchor(anchor);
  return sprite;
}
