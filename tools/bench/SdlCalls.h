#pragma once

#include <SDL.h>

#include <array>
#include <vector>

/// A picture that the game draws with SDL. It fills a box or, if it is turned, the area between four corners.
struct Quad {
  SDL_Texture* texture = nullptr;
  SDL_BlendMode blend = SDL_BLENDMODE_BLEND;
  SDL_Color color = {255, 255, 255, 255};
  SDL_Rect source = {};
  SDL_FRect targetArea = {};
  SDL_RendererFlip flip = SDL_FLIP_NONE;
  double angle = 0;
  bool isRotated = false;
  std::array<SDL_Vertex, 4> corners = {};
};

/// The calls of SDL's drawing functions. SdlCalls.cpp replaces these functions and passes the calls on to SDL.
struct SdlCalls {
  std::vector<Quad>* quads = nullptr;  // if not null, all pictures are recorded here
  bool isPassedToSdl = true;           // if false, SDL doesn't draw, as if a graphics card did the work
  int calls = 0, pictures = 0;         // the number of calls, and of pictures in them
};
SdlCalls& sdlCalls();
