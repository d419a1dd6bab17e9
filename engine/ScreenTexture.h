#pragma once

#include <memory>

struct Pixels;

/// The renderer's copy of a texture.
struct ScreenTexture;
struct ScreenTextureRelease {
  void operator()(ScreenTexture* texture) const;
};
using ScreenTexturePtr = std::unique_ptr<ScreenTexture, ScreenTextureRelease>;

/// Copies the pixels to the renderer. Returns null if the screen isn't open; then nothing is drawn.
ScreenTexturePtr makeScreenTexture(const Pixels& pixels);
