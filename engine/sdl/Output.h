#pragma once

#include <SDL.h>

#include <algorithm>

#include "engine/Geometry.h"
#include "engine/ScreenTexture.h"

struct Page;

/// A picture's place on a page, a texture that many small pictures share: what lies on one is drawn in one go.
struct ScreenTexture {
  Page* page;
  SDL_Texture* handle;
  // The page's size, and where the picture begins on it.
  float width;
  float height;
  int x = 0;
  int y = 0;
  // What the picture takes of a shared page.
  SDL_Rect room = {};
};

/// What the SDL files share. Null and 0 until the screen is open.
struct Output {
  SDL_Window* window = nullptr;
  bool isMinimized = false;
  bool isCutOff = false;           // its display is gone
  SDL_Surface* surface = nullptr;  // stands for the window when there is none
  SDL_Renderer* renderer = nullptr;
  /// The software renderer copies pictures thirty times faster than it fills triangles.
  bool isSoftware = false;
};
Output& output();

/// Where the 480 x 320 points stand in the output: as large as fits, in the middle.
struct Viewport {
  float scale = 0;  // output pixels a point
  float left = 0;
  float bottom = 0;  // output pixels, from the top
  float right = 0;
  float top = 0;

  Point fromOutput(float x, float y) const { return {(x - left) / scale, (bottom - y) / scale}; }
  SDL_FPoint toOutput(Point point) const { return {left + point.x * scale, bottom - point.y * scale}; }
  /// Whether anything of the box between two corners, in output pixels, can be seen.
  bool shows(SDL_FPoint corner, SDL_FPoint opposite) const {
    return std::max(corner.x, opposite.x) > left && std::min(corner.x, opposite.x) < right &&
           std::max(corner.y, opposite.y) > top && std::min(corner.y, opposite.y) < bottom;
  }
};
Viewport windowViewport();

/// Draws what has been gathered so far.
void flushCanvas();
