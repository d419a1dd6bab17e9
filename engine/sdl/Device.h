#pragma once

#include <SDL.h>

#include "engine/Device.h"

struct DeviceTexture {
  SDL_Texture* handle;
};

/// What the SDL files share. Null and 0 until the screen is open.
struct Device {
  SDL_Window* window = nullptr;
  SDL_Surface* surface = nullptr;  // stands for the window when there is none
  SDL_Renderer* renderer = nullptr;
  /// The software renderer copies pictures thirty times faster than it fills triangles.
  bool isSoftware = false;
};
Device& device();

/// Where the 480 x 320 points stand in the output: as large as fits, in the middle.
struct Viewport {
  float scale = 2;  // output pixels a point
  float left = 0;
  float bottom = 640;  // output pixels, from the top

  Point fromOutput(float x, float y) const { return {(x - left) / scale, (bottom - y) / scale}; }
};
Viewport windowViewport();

/// Draws what has been gathered so far.
void flushCanvas();
