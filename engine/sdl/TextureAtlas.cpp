#include <algorithm>
#include <memory>
#include <vector>

#include "engine/Pixels.h"
#include "engine/sdl/Output.h"

// A shop and its people are drawn from many small pictures. If each had its own texture, each would need its own draw
// call. On shared pages, a few calls are enough for a whole crowd.

/// A texture of the renderer. It holds either one picture or, if it is shared, many small ones.
struct Page {
  SDL_Texture* sdlTexture = nullptr;
  bool isShared = false;
  int size = 0;  // width of the page, and also the height if it is shared
  int pictureCount = 0;
  // Each picture has its own area on the page. The areas lie side by side in rows. The next area begins at
  // `nextAreaX` in the current row, and this row begins at `rowY` and is as high as its highest area.
  int nextAreaX = 0;
  int rowY = 0;
  int rowHeight = 0;
  std::vector<SDL_Rect> freeAreas = {};  // of pictures that no longer exist

  ~Page() {
    // When the renderer is closed, it frees its textures itself.
    if (sdlScreen().renderer) SDL_DestroyTexture(sdlTexture);
  }
};

namespace {

constexpr int pageSize = 2048;
/// The greatest width or height of a picture on a shared page.
constexpr int maxSharedSide = 512;
/// The width and height of an area are multiples of this number. So when the text of a label changes, the new picture
/// often needs an area of the same size as the old one.
constexpr int areaStep = 16;

std::vector<std::unique_ptr<Page>>& pages() {
  static auto& pages = *new std::vector<std::unique_ptr<Page>>;
  return pages;
}

Page* addPage(int width, int height, bool isShared) {
  SDL_Texture* texture =
      SDL_CreateTexture(sdlScreen().renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, width, height);
  if (!texture) return nullptr;
  SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
  SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
  pages().push_back(std::unique_ptr<Page>(new Page{.sdlTexture = texture, .isShared = isShared, .size = width}));
  return pages().back().get();
}

/// Takes a free area of this size from the page. Returns an area with the width 0 if the page is full.
SDL_Rect takeArea(Page& page, int width, int height) {
  const auto freed = std::find_if(page.freeAreas.begin(), page.freeAreas.end(),
                                  [&](const SDL_Rect& area) { return area.w == width && area.h == height; });
  if (freed != page.freeAreas.end()) {
    const SDL_Rect area = *freed;
    page.freeAreas.erase(freed);
    return area;
  }
  if (page.nextAreaX + width > page.size) {
    page.rowY += page.rowHeight;
    page.nextAreaX = page.rowHeight = 0;
  }
  if (page.rowY + height > page.size) return {};
  const SDL_Rect area{page.nextAreaX, page.rowY, width, height};
  page.nextAreaX += width;
  page.rowHeight = std::max(page.rowHeight, height);
  return area;
}

/// Adds a border that repeats the picture's outermost pixels. Otherwise a scaled picture would show a little of its
/// neighbour on the page.
Pixels withBorder(const Pixels& pixels) {
  Pixels result(pixels.width + 2, pixels.height + 2);
  for (int y = 0; y < result.height; ++y) {
    const uint8_t* row = pixels.at(0, std::clamp(y - 1, 0, pixels.height - 1));
    std::copy_n(row, 4, result.at(0, y));
    std::copy_n(row, pixels.width * 4, result.at(1, y));
    std::copy_n(row + (pixels.width - 1) * 4, 4, result.at(result.width - 1, y));
  }
  return result;
}

GpuTexture* addToSharedPage(const Pixels& pixels) {
  constexpr int borders = 2;  // one pixel on each side
  const auto areaSideFor = [](int size) { return (size + borders + areaStep - 1) / areaStep * areaStep; };
  const int width = areaSideFor(pixels.width);
  const int height = areaSideFor(pixels.height);
  Page* page = nullptr;
  SDL_Rect area{};
  for (size_t i = 0; i < pages().size() && area.w == 0; ++i) {
    page = pages()[i].get();
    if (page->isShared) area = takeArea(*page, width, height);
  }
  if (area.w == 0) {
    page = addPage(pageSize, pageSize, /*isShared=*/true);
    if (!page) return nullptr;
    area = takeArea(*page, width, height);
  }
  const Pixels picture = withBorder(pixels);
  const SDL_Rect box{area.x, area.y, picture.width, picture.height};
  flushCanvas();  // the canvas may still have to draw the old picture in this area
  SDL_UpdateTexture(page->sdlTexture, &box, picture.rgba.data(), picture.width * 4);
  ++page->pictureCount;
  const auto size = static_cast<float>(page->size);
  return new GpuTexture{page, page->sdlTexture, size, size, area.x + 1, area.y + 1, area};
}

GpuTexture* addToOwnPage(const Pixels& pixels) {
  Page* page = addPage(pixels.width, pixels.height, /*isShared=*/false);
  if (!page) return nullptr;
  SDL_UpdateTexture(page->sdlTexture, nullptr, pixels.rgba.data(), pixels.width * 4);
  ++page->pictureCount;
  return new GpuTexture{page, page->sdlTexture, static_cast<float>(pixels.width), static_cast<float>(pixels.height)};
}

}  // namespace

GpuTexturePtr makeGpuTexture(const Pixels& pixels) {
  if (!sdlScreen().renderer || pixels.rgba.empty()) return nullptr;
  const bool isSmall = std::max(pixels.width, pixels.height) <= maxSharedSide;
  // Without a graphics card there are no draw calls to save, and it would take long to create a large shared page.
  const bool isShared = isSmall && !sdlScreen().isSoftwareRenderer;
  return GpuTexturePtr(isShared ? addToSharedPage(pixels) : addToOwnPage(pixels));
}

void GpuTextureDeleter::operator()(GpuTexture* texture) const {
  Page* page = texture->page;
  page->freeAreas.push_back(texture->reservedArea);
  delete texture;
  if (--page->pictureCount > 0) return;
  flushCanvas();  // the canvas may still have to draw pictures of this page
  std::erase_if(pages(), [&](const auto& other) { return other.get() == page; });
}
