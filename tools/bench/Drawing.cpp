#include <SDL.h>
#include <dlfcn.h>

#include <array>
#include <vector>

#include "engine/sdl/Output.h"
#include "src/world/map/CIsometricMap.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

namespace {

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

std::vector<Quad>* written = nullptr;  // while somebody wants to know

Quad lookOf(SDL_Texture* texture) {
  Quad quad{.texture = texture};
  SDL_GetTextureBlendMode(texture, &quad.blend);
  SDL_GetTextureColorMod(texture, &quad.color.r, &quad.color.g, &quad.color.b);
  SDL_GetTextureAlphaMod(texture, &quad.color.a);
  return quad;
}

void writeBox(SDL_Texture* texture, const SDL_Rect* source, const SDL_FRect* box, SDL_RendererFlip flip,
              double angle) {
  Quad& quad = written->emplace_back(lookOf(texture));
  quad.source = *source;
  quad.box = *box;
  quad.flip = flip;
  quad.angle = angle;
}

/// The function of that name in SDL itself.
template <class Function>
Function* inSdl(const char* name) {
  return reinterpret_cast<Function*>(dlsym(RTLD_NEXT, name));
}

}  // namespace

// What the game sends to SDL comes by here first.

int SDL_RenderCopyF(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Rect* source, const SDL_FRect* box) {
  static auto* const copy = inSdl<decltype(SDL_RenderCopyF)>("SDL_RenderCopyF");
  if (written) writeBox(texture, source, box, SDL_FLIP_NONE, 0);
  return copy(renderer, texture, source, box);
}

int SDL_RenderCopyExF(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Rect* source, const SDL_FRect* box,
                      double angle, const SDL_FPoint* centre, SDL_RendererFlip flip) {
  static auto* const copy = inSdl<decltype(SDL_RenderCopyExF)>("SDL_RenderCopyExF");
  if (written) writeBox(texture, source, box, flip, angle);
  return copy(renderer, texture, source, box, angle, centre, flip);
}

int SDL_RenderGeometry(SDL_Renderer* renderer, SDL_Texture* texture, const SDL_Vertex* corners, int cornerCount,
                       const int* order, int orderCount) {
  static auto* const draw = inSdl<decltype(SDL_RenderGeometry)>("SDL_RenderGeometry");
  for (int i = 0; written && i < cornerCount; i += 4) {
    Quad& quad = written->emplace_back(lookOf(texture));
    std::copy_n(corners + i, 4, quad.corners.begin());
    quad.isTurned = true;
  }
  return draw(renderer, texture, corners, cornerCount, order, orderCount);
}

namespace {

void draw(const Quad& quad) {
  const auto& [texture, blend, color, source, box, flip, angle, isTurned, corners] = quad;
  const auto setLook = [&](SDL_BlendMode blend, SDL_Color color) {
    SDL_SetTextureBlendMode(texture, blend);
    SDL_SetTextureColorMod(texture, color.r, color.g, color.b);
    SDL_SetTextureAlphaMod(texture, color.a);
  };
  const bool isPlain = blend == SDL_BLENDMODE_BLEND && (color.r & color.g & color.b & color.a) == 255;
  if (!isPlain) setLook(blend, color);
  if (flip == SDL_FLIP_NONE && angle == 0) SDL_RenderCopyF(output().renderer, texture, &source, &box);
  else SDL_RenderCopyExF(output().renderer, texture, &source, &box, angle, nullptr, flip);
  if (!isPlain) setLook(SDL_BLENDMODE_BLEND, {255, 255, 255, 255});
}

/// Turned pictures that follow one another on the same texture go together.
void drawBySdl(const std::vector<Quad>& quads) {
  static std::vector<SDL_Vertex> corners;
  static std::vector<int> order;
  SDL_SetRenderDrawColor(output().renderer, 0, 0, 0, 255);
  SDL_RenderClear(output().renderer);
  for (size_t i = 0; i < quads.size(); ++i) {
    const Quad& quad = quads[i];
    if (!quad.isTurned) {
      draw(quad);
      continue;
    }
    const int first = static_cast<int>(corners.size());
    corners.insert(corners.end(), quad.corners.begin(), quad.corners.end());
    for (const int corner : {0, 1, 2, 0, 2, 3}) order.push_back(first + corner);
    if (i + 1 < quads.size() && quads[i + 1].isTurned && quads[i + 1].texture == quad.texture) continue;
    SDL_RenderGeometry(output().renderer, quad.texture, corners.data(), static_cast<int>(corners.size()), order.data(),
                       static_cast<int>(order.size()));
    corners.clear();
    order.clear();
  }
  SDL_RenderPresent(output().renderer);
}

std::vector<uint8_t> shownPixels() {
  const SDL_Surface& surface = *output().surface;
  const auto* bytes = static_cast<const uint8_t*>(surface.pixels);
  return {bytes, bytes + surface.pitch * surface.h};
}

}  // namespace

double measure::drawing() {
  FullShop shop;
  shop.open(GCharacterManager::most);
  CIsometricMap::sharedMap()->lookAt(grid::shopTile(9, 9), 0.6f);
  for (int i = 0; i < 60 * framesPerSecond; ++i) shop.frame();
  std::vector<Quad> quads;
  written = &quads;
  director::draw();
  written = nullptr;
  const auto byGame = shownPixels();
  drawBySdl(quads);
  if (byGame != shownPixels()) return different;
  return ratio(51, director::draw, [&] { drawBySdl(quads); });
}
