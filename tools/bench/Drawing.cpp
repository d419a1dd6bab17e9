#include <SDL.h>

#include <algorithm>
#include <array>
#include <vector>

#include "engine/sdl/Output.h"
#include "src/world/map/CIsometricMap.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"
#include "tools/bench/SdlCalls.h"

namespace {

void draw(const Quad& quad) {
  const auto& [texture, blend, color, source, box, flip, angle, isTurned, corners] = quad;
  const auto setLook = [&](SDL_BlendMode newBlend, SDL_Color newColor) {
    SDL_SetTextureBlendMode(texture, newBlend);
    SDL_SetTextureColorMod(texture, newColor.r, newColor.g, newColor.b);
    SDL_SetTextureAlphaMod(texture, newColor.a);
  };
  const bool isPlain = blend == SDL_BLENDMODE_BLEND && (color.r & color.g & color.b & color.a) == 255;
  if (!isPlain) setLook(blend, color);
  if (flip == SDL_FLIP_NONE && angle == 0) SDL_RenderCopyF(sdlScreen().renderer, texture, &source, &box);
  else SDL_RenderCopyExF(sdlScreen().renderer, texture, &source, &box, angle, nullptr, flip);
  if (!isPlain) setLook(SDL_BLENDMODE_BLEND, {255, 255, 255, 255});
}

/// Draws the quads with SDL alone. Consecutive turned pictures are drawn in one call if they have the same texture.
void drawBySdl(const std::vector<Quad>& quads) {
  static std::vector<SDL_Vertex> corners;
  static std::vector<int> cornerOrder;
  SDL_SetRenderDrawColor(sdlScreen().renderer, 0, 0, 0, 255);
  SDL_RenderClear(sdlScreen().renderer);
  for (size_t i = 0; i < quads.size(); ++i) {
    const Quad& quad = quads[i];
    if (!quad.isRotated) {
      draw(quad);
      continue;
    }
    const int first = static_cast<int>(corners.size());
    corners.insert(corners.end(), quad.corners.begin(), quad.corners.end());
    for (const int corner : {0, 1, 2, 0, 2, 3}) cornerOrder.push_back(first + corner);
    if (i + 1 < quads.size() && quads[i + 1].isRotated && quads[i + 1].texture == quad.texture) continue;
    SDL_RenderGeometry(sdlScreen().renderer, quad.texture, corners.data(), static_cast<int>(corners.size()),
                       cornerOrder.data(), static_cast<int>(cornerOrder.size()));
    corners.clear();
    cornerOrder.clear();
  }
  SDL_RenderPresent(sdlScreen().renderer);
}

}  // namespace

double measure::drawing() {
  FullShop shop;
  shop.open(GCharacterManager::maxPeople);
  CIsometricMap::sharedMap()->lookAt(grid::shopTile(9, 9), 0.6f);
  for (int i = 0; i < 60 * framesPerSecond; ++i) shop.frame();
  std::vector<Quad> quads;
  sdlCalls().quads = &quads;
  director::draw();
  sdlCalls().quads = nullptr;
  const auto pixelsOfGame = shownPixels();
  drawBySdl(quads);
  if (pixelsOfGame != shownPixels()) return failedMeasurement;
  return timeRatio(51, director::draw, [&] { drawBySdl(quads); });
}
