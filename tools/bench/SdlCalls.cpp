#include "tools/bench/SdlCalls.h"

#include <dlfcn.h>

#include <algorithm>

namespace {

Quad lookOf(SDL_Texture* texture) {
  Quad quad{.texture = texture};
  SDL_GetTextureBlendMode(texture, &quad.blend);
  SDL_GetTextureColorMod(texture, &quad.color.r, &quad.color.g, &quad.color.b);
  SDL_GetTextureAlphaMod(texture, &quad.color.a);
  return quad;
}

void write(SDL_Texture* texture, const SDL_Rect* source, const SDL_FRect* box, SDL_RendererFlip flip, double angle) {
  Quad& quad = sdlCalls().quads->emplace_back(lookOf(texture));
  quad.source = *source;
  quad.box = *box;
  quad.flip = flip;
  quad.angle = angle;
}

/// Counts a call that draws `quads` pictures. Returns whether it is to be passed on to SDL.
bool pass(int quads) {
  ++sdlCalls().calls;
  sdlCalls().drawn += quads;
  return sdlCalls().isHeard;
}

/// Returns SDL's own function, which a function of the same name in this file replaces.
template <class Function>
Function* inSdl(const char* name) {
  return reinterpret_cast<Function*>(dlsym(RTLD_NEXT, name));
}

}  // namespace

SdlCalls& sdlCalls() {
  static SdlCalls calls;
  return calls;
}

int SDL_RenderClear(SDL_Renderer* renderer) {
  static auto* const clear = inSdl<decltype(SDL_RenderClear)>("SDL_RenderClear");
  return sdlCalls().isHeard ? clear(renderer) : 0;
}

int SDL_RenderCopyF(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Rect* source, const SDL_FRect* box) {
  static auto* const copy = inSdl<decltype(SDL_RenderCopyF)>("SDL_RenderCopyF");
  if (sdlCalls().quads) write(texture, source, box, SDL_FLIP_NONE, 0);
  return pass(1) ? copy(renderer, texture, source, box) : 0;
}

int SDL_RenderCopyExF(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Rect* source, const SDL_FRect* box,
                      double angle, const SDL_FPoint* centre, SDL_RendererFlip flip) {
  static auto* const copy = inSdl<decltype(SDL_RenderCopyExF)>("SDL_RenderCopyExF");
  if (sdlCalls().quads) write(texture, source, box, flip, angle);
  return pass(1) ? copy(renderer, texture, source, box, angle, centre, flip) : 0;
}

int SDL_RenderGeometry(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Vertex* corners, int cornerCount,
                       const int* order, int orderCount) {
  static auto* const draw = inSdl<decltype(SDL_RenderGeometry)>("SDL_RenderGeometry");
  for (int i = 0; sdlCalls().quads && i < cornerCount; i += 4) {
    Quad& quad = sdlCalls().quads->emplace_back(lookOf(texture));
    std::copy_n(corners + i, 4, quad.corners.begin());
    quad.isTurned = true;
  }
  return pass(cornerCount / 4) ? draw(renderer, texture, corners, cornerCount, order, orderCount) : 0;
}
