#pragma once

#include <memory>

struct Pixels;

/// What the machine below keeps of a texture.
struct DeviceTexture;
struct DeviceTextureRelease {
  void operator()(DeviceTexture* texture) const;
};
using DeviceTexturePtr = std::unique_ptr<DeviceTexture, DeviceTextureRelease>;

/// Hands pixels to the machine; without a screen there is nothing to hand them to, and nothing is drawn.
DeviceTexturePtr makeDeviceTexture(const Pixels& pixels, bool smooth);
