#include <cmath>
#include <cstdlib>
#include <new>
#include <vector>

#include "engine/Chance.h"
#include "engine/Sprite.h"
#include "engine/sdl/Output.h"
#include "tests/Stage.h"
#include "tools/bench/Comparison.h"

namespace {

size_t allocations = 0;

/// A full shop: 1,400 tiles, 400 pieces of furniture and 300 people of 25 parts each. In each frame, every third
/// picture moves.
class Shop {
 public:
  enum class Pictures { real, dots };

  explicit Shop(Pictures pictures) : pictures_(pictures) {
    const auto tiles = makeTextures(1, 88, 44);
    const auto furniture = makeTextures(40, 88, 88);
    const auto parts = makeTextures(25, 32, 32);
    Node& floor = stage_.scene();
    for (int i = 0; i < 1400; ++i) add(floor, tiles[0], {i % 21 * 22.f, i / 21 * 5.f});
    for (int i = 0; i < 400; ++i) add(floor, furniture[i % 40], {randomBelow(480), randomBelow(320)});
    for (int i = 0; i < 300; ++i) {
      auto* person = new Node;
      person->setPosition({randomBelow(480), randomBelow(320)});
      floor.addChild(person);
      for (const auto& part : parts) add(*person, part, {randomBelow(20), randomBelow(40)});
    }
    for (const Sprite* sprite : sprites_) quads_.push_back(quadOf(*sprite));
  }

  void drawByEngine() {
    engineStep_ = -engineStep_;
    for (size_t i = 0; i < sprites_.size(); i += 3)
      sprites_[i]->setPosition(sprites_[i]->position() + Point{engineStep_, 0});
    director::advance(1 / 60.f);
    director::draw();
  }

  void drawBySdl() {
    SDL_Renderer* renderer = sdlScreen().renderer;
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
    SDL_RenderClear(renderer);
    sdlStep_ = -sdlStep_;
    for (size_t i = 0; i < quads_.size(); i += 3) quads_[i].target.x += sdlStep_ * pixelsPerPoint;
    for (const auto& [texture, source, target] : quads_) SDL_RenderCopyF(renderer, texture, &source, &target);
    SDL_RenderPresent(renderer);
  }

 private:
  struct Quad {
    SDL_Texture* texture;
    SDL_Rect source;
    SDL_FRect target;
  };

  static float randomBelow(int limit) { return static_cast<float>(chance::randomNumber() % limit); }

  std::vector<Ptr<Texture>> makeTextures(int count, int width, int height) const {
    if (pictures_ == Pictures::dots) width = height = 2;
    std::vector<Ptr<Texture>> textures;
    for (int i = 0; i < count; ++i) {
      Pixels pixels(width, height, {static_cast<uint8_t>(i * 9), 100, 150});
      // Soft edges, as real pictures have. Completely opaque pictures might be drawn faster.
      for (int y = 0; y < height; ++y) pixels.at(0, y)[3] = pixels.at(width - 1, y)[3] = 100;
      textures.push_back(new Texture(std::move(pixels)));
    }
    return textures;
  }

  void add(Node& parent, Texture* texture, Point position) {
    sprites_.push_back(new Sprite(texture));
    sprites_.back()->setPosition(position);
    parent.addChild(sprites_.back());
  }

  static Quad quadOf(const Sprite& sprite) {
    const GpuTexture& picture = *sprite.texture()->gpuTexture();
    const int width = sprite.texture()->pixelWidth();
    const int height = sprite.texture()->pixelHeight();
    const Point corner = sprite.toWindow().apply({0, sprite.size().height}) * pixelsPerPoint;
    return {picture.sdlTexture,
            {picture.x, picture.y, width, height},
            {std::floor(corner.x), std::floor(640 - corner.y), width * 1.f, height * 1.f}};
  }

  Stage stage_;
  const Pictures pictures_;
  std::vector<Ptr<Sprite>> sprites_;
  std::vector<Quad> quads_;
  float engineStep_ = 1;
  float sdlStep_ = 1;
};

double compare(Shop::Pictures pictures, int turns) {
  Shop shop(pictures);
  shop.drawByEngine();
  const auto pixelsOfEngine = shownPixels();
  shop.drawBySdl();
  if (pixelsOfEngine != shownPixels()) return failedMeasurement;
  return timeRatio(
      turns, [&] { shop.drawByEngine(); }, [&] { shop.drawBySdl(); });
}

}  // namespace

[[gnu::noinline]] void* operator new(size_t size) {
  ++allocations;
  if (void* memory = std::malloc(size)) return memory;
  throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, size_t) noexcept { std::free(memory); }

size_t allocationsIn(const std::function<void()>& work) {
  allocations = 0;
  work();
  return allocations;
}

std::vector<uint8_t> shownPixels() {
  const SDL_Surface& surface = *sdlScreen().surface;
  const auto* bytes = static_cast<const uint8_t*>(surface.pixels);
  return {bytes, bytes + surface.pitch * surface.h};
}

double measure::frame() { return compare(Shop::Pictures::real, 31); }

double measure::frameOfTinyPictures() { return compare(Shop::Pictures::dots, 1501); }

double measure::frameAllocations() {
  Shop shop(Shop::Pictures::dots);
  shop.drawByEngine();
  return static_cast<double>(allocationsIn([&] { shop.drawByEngine(); }));
}
