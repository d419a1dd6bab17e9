#include "engine/Particles.h"
#include "engine/ProgressTimer.h"
#include "engine/Sprite.h"
#include "src/app/ZupUtility.h"
#include "src/ui/cZupSprite.h"

namespace {

template <class T>
T* spriteOf(Texture* texture) {
  return texture ? new T(texture) : nullptr;
}

template <class T>
T* placed(T* sprite, Point position, Point anchor) {
  if (!sprite) return nullptr;
  sprite->setPosition(position);
  sprite->setAnchor(anchor);
  return sprite;
}

}  // namespace

Texture* ZupUtility::initTexture(const std::string& name, const std::string& folder) {
  return textures::load(getImageFileFullPath(folder + name));
}

Texture* ZupUtility::initTextureJpg(const std::string& name) { return textures::load(getImageFileFullPathJpg(name)); }

Sprite* ZupUtility::initSprite(const std::string& name, const std::string& folder) {
  return spriteOf<Sprite>(initTexture(name, folder));
}

Sprite* ZupUtility::makeSprite(const std::string& name, const std::string& folder, Point position, Point anchor) {
  return placed(initSprite(name, folder), position, anchor);
}

cZupSprite* ZupUtility::initZupSprite(const std::string& name, const std::string& folder) {
  return spriteOf<cZupSprite>(initTexture(name, folder));
}

cZupSprite* ZupUtility::initZupSpriteJpg(const std::string& name) {
  return spriteOf<cZupSprite>(initTextureJpg(name));
}

cZupSprite* ZupUtility::makeZupSprite(const std::string& name, const std::string& folder, Point position,
                                      Point anchor) {
  return placed(initZupSprite(name, folder), position, anchor);
}

ProgressTimer* ZupUtility::progressWithFile(const std::string& name) {
  return ProgressTimer::fromFile(getImageFileFullPath(name));
}

SpriteBatch* ZupUtility::batchNodeWithFile(const std::string& name) {
  return SpriteBatch::fromFile(getImageFileFullPath(name));
}

bool ZupUtility::addSpriteFrames(const std::string& name) { return frames::addSheet(getPlistFileFullPath(name)); }

Particles* ZupUtility::particleWithFile(const std::string& name) {
  return Particles::fromFile(getPlistFileFullPath(name));
}
