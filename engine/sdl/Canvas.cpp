#include "engine/Canvas.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <utility>
#include <vector>

#include "engine/Texture.h"
#include "engine/sdl/Output.h"

namespace {

/// A picture into which the canvas draws, from beginPicture() to endPicture().
struct Picture {
  SDL_Texture* target;
  int width;
  int height;
  Canvas::Background background;
  std::vector<SDL_Rect> clipsBefore;  // State::clips before beginPicture(); they apply again after endPicture()
};

/// What the canvas has to draw next, and where. A box is the rectangle in which a picture is drawn. Consecutive boxes
/// with the same texture are collected in `vertices` and `indices` and drawn together. In this file, the output is
/// the window or, from beginPicture() to endPicture(), the new picture.
struct State {
  std::vector<Picture> pictures;  // the last one is drawn into; if there is none, the canvas draws into the window
  std::vector<SDL_Rect> clips;    // the areas of beginClip(), each inside the one before it
  Viewport viewport;
  SDL_Texture* batchTexture = nullptr;
  SDL_BlendMode batchBlendMode = SDL_BLENDMODE_BLEND;
  std::vector<SDL_Vertex> vertices;
  std::vector<int> indices;
  std::function<void(const Texture&)> reportTexture;  // called instead of drawing
};

State& state() {
  static auto& state = *new State;
  return state;
}

void updateViewport() {
  if (state().pictures.empty()) {
    state().viewport = windowViewport();
  } else {
    const Picture& picture = state().pictures.back();
    state().viewport = {.scale = pixelsPerPoint,
                        .left = 0,
                        .bottom = static_cast<float>(picture.height),
                        .right = static_cast<float>(picture.width),
                        .top = 0};
  }
}

/// The area into which the canvas draws, in output pixels. If the window doesn't have the proportions of the game's
/// 480 x 320 points, the rest of it stays black.
SDL_Rect drawingArea() {
  const Viewport& view = state().viewport;
  const auto rounded = [](float value) { return static_cast<int>(std::lround(value)); };
  return {rounded(view.left), rounded(view.top), rounded(view.right - view.left), rounded(view.bottom - view.top)};
}

SDL_Rect innermostClip() { return state().clips.empty() ? drawingArea() : state().clips.back(); }

void applyClip() {
  const SDL_Rect area = innermostClip();
  SDL_RenderSetClipRect(sdlScreen().renderer, &area);
}

/// The corners of a picture in output pixels, clockwise from its top left.
using Box = std::array<SDL_FPoint, 4>;

SDL_BlendMode blendMode(Blend blend) {
  // On a transparent background, Blend::add would show nothing, because the background would stay transparent.
  const bool isBackgroundOpaque =
      state().pictures.empty() || state().pictures.back().background == Canvas::Background::black;
  return blend == Blend::add && isBackgroundOpaque ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND;
}

/// Rounds a coordinate to a whole pixel, so that pictures stay sharp and there are no gaps between tiles. Halves are
/// rounded up, even if a rounding error has made them slightly smaller.
float roundToPixel(float value) {
  // Conversion to int only rounds down if the number is positive. With this offset, all visible coordinates are
  // positive.
  constexpr float offset = 4096;
  constexpr float slightlyMoreThanHalf = 0.502f;
  return static_cast<float>(static_cast<int>(value + (offset + slightlyMoreThanHalf))) - offset;
}

SDL_FPoint roundToPixels(SDL_FPoint point) { return {roundToPixel(point.x), roundToPixel(point.y)}; }

void setLook(SDL_Texture* texture, const Look& look) {
  SDL_SetTextureBlendMode(texture, blendMode(look.blend));
  SDL_SetTextureColorMod(texture, look.color.red, look.color.green, look.color.blue);
  SDL_SetTextureAlphaMod(texture, look.opacity);
}

/// A fast way for the software renderer to draw a box that isn't rotated.
void copyBox(const GpuTexture& gpuTexture, const Rect& textureArea, SDL_FPoint topLeft, SDL_FPoint bottomRight,
             const Look& look) {
  const SDL_Rect source{gpuTexture.x + static_cast<int>(textureArea.x),
                        gpuTexture.y + static_cast<int>(textureArea.y), static_cast<int>(textureArea.width),
                        static_cast<int>(textureArea.height)};
  const float width = bottomRight.x - topLeft.x;
  const float height = bottomRight.y - topLeft.y;
  // Nearly all pictures have the default look. It doesn't have to be set, because each texture is reset to it after
  // drawing.
  if (look == Look() && width >= 0 && height >= 0) {
    const SDL_FRect target{topLeft.x, topLeft.y, width, height};
    SDL_RenderCopyF(sdlScreen().renderer, gpuTexture.sdlTexture, &source, &target);
    return;
  }
  const SDL_FRect target{std::min(topLeft.x, bottomRight.x), std::min(topLeft.y, bottomRight.y), std::abs(width),
                         std::abs(height)};
  // A negative width or height means that a node's scale mirrors the picture. If the look flips it, too, the picture
  // is drawn as it is.
  const int flip =
      (look.flipX != (width < 0) ? SDL_FLIP_HORIZONTAL : 0) | (look.flipY != (height < 0) ? SDL_FLIP_VERTICAL : 0);
  setLook(gpuTexture.sdlTexture, look);
  SDL_RenderCopyExF(sdlScreen().renderer, gpuTexture.sdlTexture, &source, &target, 0, nullptr,
                    static_cast<SDL_RendererFlip>(flip));
  setLook(gpuTexture.sdlTexture, {});
}

/// Like copyBox(), but for a rotated box. Its edges are smooth, while the software renderer's triangles have jagged
/// edges. Returns false if the box isn't a rectangle.
bool copyRotatedBox(const GpuTexture& gpuTexture, const Rect& textureArea, const Box& box, const Look& look) {
  const SDL_FPoint topEdge{box[1].x - box[0].x, box[1].y - box[0].y};
  const SDL_FPoint leftEdge{box[3].x - box[0].x, box[3].y - box[0].y};
  const float width = std::hypot(topEdge.x, topEdge.y), height = std::hypot(leftEdge.x, leftEdge.y);
  constexpr float tolerance = 0.01f;  // for rounding errors in the right angle between the sides
  if (std::abs(topEdge.x * leftEdge.x + topEdge.y * leftEdge.y) > tolerance * width * height) return false;
  const SDL_Rect source{gpuTexture.x + static_cast<int>(textureArea.x),
                        gpuTexture.y + static_cast<int>(textureArea.y), static_cast<int>(textureArea.width),
                        static_cast<int>(textureArea.height)};
  const SDL_FPoint middle{(box[0].x + box[2].x) / 2, (box[0].y + box[2].y) / 2};
  const SDL_FRect target{middle.x - width / 2, middle.y - height / 2, width, height};
  const bool isMirrored = topEdge.x * leftEdge.y - topEdge.y * leftEdge.x < 0;
  const int flip = (look.flipX ? SDL_FLIP_HORIZONTAL : 0) | (look.flipY != isMirrored ? SDL_FLIP_VERTICAL : 0);
  const double degrees = std::atan2(topEdge.y, topEdge.x) * 180 / std::numbers::pi;
  setLook(gpuTexture.sdlTexture, look);
  SDL_RenderCopyExF(sdlScreen().renderer, gpuTexture.sdlTexture, &source, &target, degrees, nullptr,
                    static_cast<SDL_RendererFlip>(flip));
  setLook(gpuTexture.sdlTexture, {});
  return true;
}

/// Prepares to collect boxes with this texture and blend mode. If the boxes collected so far have others, they are
/// drawn now.
void startBatch(SDL_Texture* texture, SDL_BlendMode blend) {
  if (state().batchTexture == texture && state().batchBlendMode == blend) return;
  flushCanvas();
  state().batchTexture = texture;
  state().batchBlendMode = blend;
}

void addBoxToBatch(const GpuTexture& gpuTexture, const Rect& textureArea, const Box& box, const Look& look) {
  startBatch(gpuTexture.sdlTexture, blendMode(look.blend));
  // The edges of `textureArea`. SDL counts them from 0 to 1 over the whole page: a texture that pictures can share.
  float left = (gpuTexture.x + textureArea.x) / gpuTexture.pageWidth;
  float right = (gpuTexture.x + textureArea.x + textureArea.width) / gpuTexture.pageWidth;
  float top = (gpuTexture.y + textureArea.y) / gpuTexture.pageHeight;
  float bottom = (gpuTexture.y + textureArea.y + textureArea.height) / gpuTexture.pageHeight;
  if (look.flipX) std::swap(left, right);
  if (look.flipY) std::swap(top, bottom);
  const SDL_Color color{look.color.red, look.color.green, look.color.blue, look.opacity};
  auto& vertices = state().vertices;
  const int first = static_cast<int>(vertices.size());
  vertices.push_back({box[0], color, {left, top}});
  vertices.push_back({box[1], color, {right, top}});
  vertices.push_back({box[2], color, {right, bottom}});
  vertices.push_back({box[3], color, {left, bottom}});
  // Two triangles make the box.
  for (const int corner : {0, 1, 2, 0, 2, 3}) state().indices.push_back(first + corner);
}

}  // namespace

void flushCanvas() {
  auto& [pictures, clips, viewport, texture, blend, vertices, indices, reportTexture] = state();
  if (vertices.empty()) return;
  SDL_SetTextureBlendMode(texture, blend);
  SDL_RenderGeometry(sdlScreen().renderer, texture, vertices.data(), static_cast<int>(vertices.size()),
                     indices.data(), static_cast<int>(indices.size()));
  SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
  vertices.clear();
  indices.clear();
  texture = nullptr;
}

void Canvas::clear() {
  updateViewport();
  SDL_RenderSetClipRect(sdlScreen().renderer, nullptr);
  SDL_SetRenderDrawColor(sdlScreen().renderer, 0, 0, 0, 255);
  SDL_RenderClear(sdlScreen().renderer);
  applyClip();
}

float Canvas::currentPixelsPerPoint() const { return state().viewport.scale; }

void Canvas::drawBox(const Texture& texture, const Rect& textureArea, Size size, const Transform& toWindow,
                     const Look& look) {
  if (look.opacity == 0) return;
  const State& canvas = state();
  const Viewport& view = canvas.viewport;
  const auto toOutput = [&](float x, float y) { return view.toOutput(toWindow.apply({x, y})); };
  const SDL_FPoint topLeft = roundToPixels(toOutput(0, size.height));
  const SDL_FPoint bottomRight = roundToPixels(toOutput(size.width, 0));
  const bool isAligned = toWindow.isAxisAligned();
  // Pictures outside the visible area are left out, so that they don't have to be decoded.
  if (isAligned && !view.shows(topLeft, bottomRight)) return;
  if (canvas.reportTexture) return canvas.reportTexture(texture);
  if (!texture.gpuTexture()) return;
  const GpuTexture& gpuTexture = *texture.gpuTexture();
  const Box box = isAligned ? Box{topLeft, {bottomRight.x, topLeft.y}, bottomRight, {topLeft.x, bottomRight.y}}
                            : Box{toOutput(0, size.height), toOutput(size.width, size.height),
                                  toOutput(size.width, 0), toOutput(0, 0)};
  if (sdlScreen().isSoftwareRenderer) {
    flushCanvas();  // draws what is behind this picture
    if (isAligned) return copyBox(gpuTexture, textureArea, topLeft, bottomRight, look);
    if (copyRotatedBox(gpuTexture, textureArea, box, look)) return;
  }
  addBoxToBatch(gpuTexture, textureArea, box, look);
}

void Canvas::drawTriangles(const Texture& texture, std::span<const Corner> triangles, const Transform& toWindow,
                           const Look& look) {
  if (look.opacity == 0) return;
  if (state().reportTexture) return state().reportTexture(texture);
  if (!texture.gpuTexture()) return;
  const GpuTexture& gpuTexture = *texture.gpuTexture();
  startBatch(gpuTexture.sdlTexture, blendMode(look.blend));
  const SDL_Color color{look.color.red, look.color.green, look.color.blue, look.opacity};
  for (const Corner& corner : triangles) {
    state().indices.push_back(static_cast<int>(state().vertices.size()));
    state().vertices.push_back({state().viewport.toOutput(toWindow.apply(corner.position)),
                                color,
                                {(gpuTexture.x + corner.texturePosition.x) / gpuTexture.pageWidth,
                                 (gpuTexture.y + corner.texturePosition.y) / gpuTexture.pageHeight}});
  }
}

void Canvas::beginClip(const Rect& areaInPixels) {
  flushCanvas();
  const SDL_FPoint topLeft = state().viewport.toOutput(
      {areaInPixels.x / pixelsPerPoint, (areaInPixels.y + areaInPixels.height) / pixelsPerPoint});
  const float scale = state().viewport.scale / pixelsPerPoint;
  SDL_Rect clip{static_cast<int>(std::lround(topLeft.x)), static_cast<int>(std::lround(topLeft.y)),
                static_cast<int>(std::lround(areaInPixels.width * scale)),
                static_cast<int>(std::lround(areaInPixels.height * scale))};
  // If the areas don't overlap, SDL returns negative sizes, and the graphics card would ignore such a clip.
  if (const SDL_Rect outer = innermostClip(); !SDL_IntersectRect(&clip, &outer, &clip)) clip.w = clip.h = 0;
  state().clips.push_back(clip);
  applyClip();
}

void Canvas::beginClip(Size size, const Transform& toWindow) {
  const Point bottomLeft = toWindow.apply({0, 0});
  // `a` and `d` are the horizontal and the vertical scale.
  beginClip(Rect{bottomLeft.x, bottomLeft.y, size.width * toWindow.a, size.height * toWindow.d} * pixelsPerPoint);
}

void Canvas::endClip() {
  flushCanvas();
  state().clips.pop_back();
  applyClip();
}

void Canvas::reportInsteadOfDrawing(std::function<void(const Texture&)> report) {
  // Normally, clear() does this at the beginning of a frame. But this function can be called before that, when the
  // window's size has already changed.
  if (report) updateViewport();
  state().reportTexture = std::move(report);
}

void Canvas::beginPicture(Size size, Background background) {
  flushCanvas();
  const int width = std::max(1, static_cast<int>(std::lround(size.width * pixelsPerPoint)));
  const int height = std::max(1, static_cast<int>(std::lround(size.height * pixelsPerPoint)));
  SDL_Texture* target =
      SDL_CreateTexture(sdlScreen().renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, width, height);
  state().pictures.push_back({target, width, height, background, std::exchange(state().clips, {})});
  SDL_SetRenderTarget(sdlScreen().renderer, target);
  updateViewport();
  SDL_SetRenderDrawColor(sdlScreen().renderer, 0, 0, 0, background == Background::black ? 255 : 0);
  SDL_RenderClear(sdlScreen().renderer);
}

Pixels Canvas::endPicture() {
  flushCanvas();
  const Picture picture = std::move(state().pictures.back());
  Pixels pixels(picture.width, picture.height);
  SDL_RenderReadPixels(sdlScreen().renderer, nullptr, SDL_PIXELFORMAT_RGBA32, pixels.rgba.data(), picture.width * 4);
  SDL_DestroyTexture(picture.target);
  state().pictures.pop_back();
  state().clips = picture.clipsBefore;
  SDL_SetRenderTarget(sdlScreen().renderer, state().pictures.empty() ? nullptr : state().pictures.back().target);
  updateViewport();
  applyClip();
  pixels.divideByOpacity();
  return pixels;
}
