#pragma once

#include <SDL.h>

#include <algorithm>

#include "engine/Geometry.h"
#include "engine/GpuTexture.h"

struct Page;  // see TextureAtlas.cpp

/// The place of a picture on a page. A page is a texture that many small pictures can share. Consecutive pictures
/// from the same page are drawn together.
struct GpuTexture {
  Page* page;
  SDL_Texture* sdlTexture;
  // The size of the page, and the position of the picture on it.
  float pageWidth;
  float pageHeight;
  int x = 0;
  int y = 0;
  // The area that is reserved for the picture on a shared page. It is larger than the picture.
  SDL_Rect reservedArea = {};
};

/// The window and its renderer. The pointers are null until the screen is open.
struct SdlScreen {
  SDL_Window* window = nullptr;
  bool isMinimized = false;
  bool isDisplayLost = false;
  SDL_Surface* surface = nullptr;  // the picture in memory on which the game draws if it has no window
  SDL_Renderer* renderer = nullptr;
  /// Whether SDL draws without the graphics card. This renderer copies pictures thirty times faster than it draws
  /// triangles.
  bool isSoftwareRenderer = false;
};
SdlScreen& sdlScreen();

/// Converts between points and output pixels. The output is the window, or a picture into which the canvas draws.
struct Viewport {
  float scale = 0;  // output pixels per point
  // The edges of the drawn area, in output pixels from the top left.
  float left = 0;
  float bottom = 0;
  float right = 0;
  float top = 0;

  Point fromOutput(float x, float y) const { return {(x - left) / scale, (bottom - y) / scale}; }
  SDL_FPoint toOutput(Point point) const { return {left + point.x * scale, bottom - point.y * scale}; }
  /// Whether any part of a box is visible. The box is given by two opposite corners, in output pixels.
  bool shows(SDL_FPoint corner, SDL_FPoint oppositeCorner) const {
    return std::max(corner.x, oppositeCorner.x) > left && std::min(corner.x, oppositeCorner.x) < right &&
           std::max(corner.y, oppositeCorner.y) > top && std::min(corner.y, oppositeCorner.y) < bottom;
  }
};
/// In the window, the game's 480 x 320 points are as large as possible, and centred.
Viewport windowViewport();

/// Draws the boxes and triangles that the canvas has collected so far.
void flushCanvas();
