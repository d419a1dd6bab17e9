#pragma once

#include <memory>

struct Pixels;

/// What the machine below keeps of a texture.
struct ScreenTexture;
struct ScreenTextureRelease {
  void operator()(ScreenTexture* texture) const;
};
using ScreenTexturePtr = std::unique_ptr<ScreenTexture, ScreenTextureRelease>;

/// Hands pixels to the machine; without a screen there is nothing to hand them to, and nothing is drawn.
ScreenTexturePtr makeScreenTexture(const Pixels& pixels);
