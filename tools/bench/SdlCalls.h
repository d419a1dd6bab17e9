#pragma once

#include <SDL.h>

#include <array>
#include <vector>

/// A picture as SDL was asked to draw it: a box, or one of its own corners.
struct Quad {
  SDL_Texture* texture = nullptr;
  SDL_BlendMode blend = SDL_BLENDMODE_BLEND;
  SDL_Color color = {255, 255, 255, 255};
  SDL_Rect source = {};
  SDL_FRect box = {};
  SDL_RendererFlip flip = SDL_FLIP_NONE;
  double angle = 0;
  bool isTurned = false;
  std::array<SDL_Vertex, 4> corners = {};
};

/// What the game asks SDL to draw, which comes by here first.
struct SdlCalls {
  std::vector<Quad>* quads = nullptr;  // written down while somebody wants to know
  bool isHeard = true;                 // or nothing is drawn, as where a graphics card does it
  int calls = 0, drawn = 0;            // and how many quads went with them
};
SdlCalls& sdlCalls();
