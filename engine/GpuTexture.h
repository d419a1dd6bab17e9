#pragma once

#include <memory>

struct Pixels;

/// The renderer's copy of a texture. Only the renderer knows what it contains.
struct GpuTexture;
struct GpuTextureDeleter {
  void operator()(GpuTexture* texture) const;
};
using GpuTexturePtr = std::unique_ptr<GpuTexture, GpuTextureDeleter>;

/// Copies the pixels to the renderer. Returns null if the screen isn't open; then nothing is drawn.
GpuTexturePtr makeGpuTexture(const Pixels& pixels);
