#include "src/ui/cZupSprite.h"

cZupSprite::~cZupSprite() {
  const Ptr<Texture> picture = texture();
  setTexture(nullptr);
  constexpr int cacheAndThis = 2;
  if (picture && picture->holders() <= cacheAndThis) textures::remove(picture);
}
