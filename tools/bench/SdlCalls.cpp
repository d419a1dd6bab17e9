#include "tools/bench/SdlCalls.h"

#include <dlfcn.h>

#include <algorithm>

namespace {

Quad quadWithLookOf(SDL_Texture* texture) {
  Quad quad{.texture = texture};
  SDL_GetTextureBlendMode(texture, &quad.blend);
  SDL_GetTextureColorMod(texture, &quad.color.r, &quad.color.g, &quad.color.b);
  SDL_GetTextureAlphaMod(texture, &quad.color.a);
  return quad;
}

void recordQuad(SDL_Texture* texture, const SDL_Rect* source, const SDL_FRect* box, SDL_RendererFlip flip,
                double angle) {
  Quad& quad = sdlCalls().quads->emplace_back(quadWithLookOf(texture));
  quad.source = *source;
  quad.targetArea = *box;
  quad.flip = flip;
  quad.angle = angle;
}

/// Counts a call that draws `quads` pictures. Returns whether it is to be passed on to SDL.
bool countCall(int quads) {
  ++sdlCalls().calls;
  sdlCalls().pictures += quads;
  return sdlCalls().isPassedToSdl;
}

/// Returns SDL's own function, which a function of the same name in this file replaces.
template <class Function>
Function* functionOfSdl(const char* name) {
  return reinterpret_cast<Function*>(dlsym(RTLD_NEXT, name));
}

}  // namespace

SdlCalls& sdlCalls() {
  static SdlCalls calls;
  return calls;
}

int SDL_RenderClear(SDL_Renderer* renderer) {
  static auto* const clear = functionOfSdl<decltype(SDL_RenderClear)>("SDL_RenderClear");
  return sdlCalls().isPassedToSdl ? clear(renderer) : 0;
}

int SDL_RenderCopyF(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Rect* source, const SDL_FRect* box) {
  static auto* const copy = functionOfSdl<decltype(SDL_RenderCopyF)>("SDL_RenderCopyF");
  if (sdlCalls().quads) recordQuad(texture, source, box, SDL_FLIP_NONE, 0);
  return countCall(1) ? copy(renderer, texture, source, box) : 0;
}

int SDL_RenderCopyExF(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Rect* source, const SDL_FRect* box,
                      double angle, const SDL_FPoint* centre, SDL_RendererFlip flip) {
  static auto* const copy = functionOfSdl<decltype(SDL_RenderCopyExF)>("SDL_RenderCopyExF");
  if (sdlCalls().quads) recordQuad(texture, source, box, flip, angle);
  return countCall(1) ? copy(renderer, texture, source, box, angle, centre, flip) : 0;
}

int SDL_RenderGeometry(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Vertex* corners, int cornerCount,
                       const int* cornerOrder, int cornerOrderCount) {
  static auto* const draw = functionOfSdl<decltype(SDL_RenderGeometry)>("SDL_RenderGeometry");
  for (int i = 0; sdlCalls().quads && i < cornerCount; i += 4) {
    Quad& quad = sdlCalls().quads->emplace_back(quadWithLookOf(texture));
    std::copy_n(corners + i, 4, quad.corners.begin());
    quad.isRotated = true;
  }
  return countCall(cornerCount / 4) ? draw(renderer, texture, corners, cornerCount, cornerOrder, cornerOrderCount)
                                    : 0;
}
