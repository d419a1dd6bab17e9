#include <algorithm>
#include <memory>
#include <vector>

#include "engine/Pixels.h"
#include "engine/sdl/Output.h"

// A shop and its people are drawn from many small pictures. If each had its own texture, each would need its own draw
// call. On shared pages, a few calls are enough for a whole crowd.

struct Page {
  SDL_Texture* handle = nullptr;
  bool isShared = false;
  int size = 0;  // width of the page, and also the height if it is shared
  int pictures = 0;
  // Rooms are the areas for single pictures. They lie side by side in rows, called shelves. The next one begins here.
  int x = 0;
  int shelf = 0;
  int shelfHeight = 0;
  std::vector<SDL_Rect> freeRooms = {};

  ~Page() {
    // When the renderer is closed, it frees its textures itself.
    if (output().renderer) SDL_DestroyTexture(handle);
  }
};

namespace {

constexpr int pageSize = 2048;
constexpr int longestShared = 512;
constexpr int largestShared = 512 * 512;
/// The width and height of a room are multiples of this, so that a label's next text fits into the room of the last
/// one.
constexpr int roomStep = 16;

std::vector<std::unique_ptr<Page>>& pages() {
  static auto& pages = *new std::vector<std::unique_ptr<Page>>;
  return pages;
}

Page* addPage(int width, int height, bool shared) {
  SDL_Texture* handle =
      SDL_CreateTexture(output().renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, width, height);
  if (!handle) return nullptr;
  SDL_SetTextureScaleMode(handle, SDL_ScaleModeLinear);
  SDL_SetTextureBlendMode(handle, SDL_BLENDMODE_BLEND);
  pages().push_back(std::unique_ptr<Page>(new Page{.handle = handle, .isShared = shared, .size = width}));
  return pages().back().get();
}

/// Returns a room of this size, or an empty one if the page is full.
SDL_Rect takeRoom(Page& page, int width, int height) {
  const auto old = std::find_if(page.freeRooms.begin(), page.freeRooms.end(),
                                [&](const SDL_Rect& room) { return room.w == width && room.h == height; });
  if (old != page.freeRooms.end()) {
    const SDL_Rect room = *old;
    page.freeRooms.erase(old);
    return room;
  }
  if (page.x + width > page.size) {
    page.shelf += page.shelfHeight;
    page.x = page.shelfHeight = 0;
  }
  if (page.shelf + height > page.size) return {};
  const SDL_Rect room{page.x, page.shelf, width, height};
  page.x += width;
  page.shelfHeight = std::max(page.shelfHeight, height);
  return room;
}

/// Adds a border that repeats the picture's edge. Otherwise the neighbouring picture would be visible at the edge
/// when the picture is scaled.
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
  const auto inSteps = [](int size) { return (size + 2 + roomStep - 1) / roomStep * roomStep; };
  const int width = inSteps(pixels.width);
  const int height = inSteps(pixels.height);
  Page* page = nullptr;
  SDL_Rect room{};
  for (size_t i = 0; i < pages().size() && room.w == 0; ++i) {
    page = pages()[i].get();
    if (page->isShared) room = takeRoom(*page, width, height);
  }
  if (room.w == 0) {
    page = addPage(pageSize, pageSize, true);
    if (!page) return nullptr;
    room = takeRoom(*page, width, height);
  }
  const Pixels picture = withBorder(pixels);
  const SDL_Rect box{room.x, room.y, picture.width, picture.height};
  flushCanvas();  // collected boxes may still use the old picture in this room
  SDL_UpdateTexture(page->handle, &box, picture.rgba.data(), picture.width * 4);
  ++page->pictures;
  const auto size = static_cast<float>(page->size);
  return new GpuTexture{page, page->handle, size, size, room.x + 1, room.y + 1, room};
}

GpuTexture* addOwnPage(const Pixels& pixels) {
  Page* page = addPage(pixels.width, pixels.height, false);
  if (!page) return nullptr;
  SDL_UpdateTexture(page->handle, nullptr, pixels.rgba.data(), pixels.width * 4);
  ++page->pictures;
  return new GpuTexture{page, page->handle, static_cast<float>(pixels.width), static_cast<float>(pixels.height)};
}

}  // namespace

GpuTexturePtr makeGpuTexture(const Pixels& pixels) {
  if (!output().renderer || pixels.rgba.empty()) return nullptr;
  const bool isSmall =
      std::max(pixels.width, pixels.height) <= longestShared && pixels.width * pixels.height <= largestShared;
  // Without a graphics card there are no draw calls to save, and clearing a shared page would take long.
  const bool isShared = isSmall && !output().isSoftware;
  return GpuTexturePtr(isShared ? addToSharedPage(pixels) : addOwnPage(pixels));
}

void GpuTextureRelease::operator()(GpuTexture* texture) const {
  Page* page = texture->page;
  page->freeRooms.push_back(texture->room);
  delete texture;
  if (--page->pictures > 0) return;
  flushCanvas();
  std::erase_if(pages(), [&](const auto& other) { return other.get() == page; });
}
