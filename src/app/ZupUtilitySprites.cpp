#include "engine/CircularGauge.h"
#include "engine/Particles.h"
#include "engine/Sprite.h"
#include "src/app/ZupUtility.h"

namespace {

std::string withExtension(const std::string& name, const std::string& extension) {
  return name.find(extension) == std::string::npos ? name + extension : name;
}

}  // namespace

std::string ZupUtility::getImageFileFullPath(const std::string& name) { return withExtension(name, ".png"); }

std::string ZupUtility::getImageFileFullPathJpg(const std::string& name) { return withExtension(name, ".jpg"); }

std::string ZupUtility::getPlistFileFullPath(const std::string& name) { return withExtension(name, ".plist"); }

Texture* ZupUtility::initTexture(const std::string& name, const std::string& folder) {
  return textures::load(getImageFileFullPath(folder + name));
}

Texture* ZupUtility::initTextureJpg(const std::string& name) { return textures::load(getImageFileFullPathJpg(name)); }

Sprite* ZupUtility::initSprite(const std::string& name, const std::string& folder) {
  Texture* texture = initTexture(name, folder);
  return texture ? new Sprite(texture) : nullptr;
}

Sprite* ZupUtility::makeSprite(const std::string& name, const std::string& folder, Point position, Point anchor) {
  Sprite* sprite = initSprite(name, folder);
  if (!sprite) return nullptr;
  sprite->setPosition(position);
  sprite->setAnchor(anchor);
  return sprite;
}

CircularGauge* ZupUtility::progressWithFile(const std::string& name) {
  return CircularGauge::fromFile(getImageFileFullPath(name));
}

SpriteBatch* ZupUtility::batchNodeWithFile(const std::string& name) {
  return SpriteBatch::fromFile(getImageFileFullPath(name));
}

bool ZupUtility::addSpriteFrames(const std::string& name) { return frames::addSheet(getPlistFileFullPath(name)); }

Particles* ZupUtility::particleWithFile(const std::string& name) {
  return Particles::fromFile(getPlistFileFullPath(name));
}
