#include "content/draw/Silhouette.h"

#include <cmath>
#include <cstdint>
#include <memory>
#include <vector>

namespace {

/// Replaces each byte by the mean of the bytes around it, up to `reach` away on each side. `stride` is the distance
/// from one of the `count` bytes to the next.
void average(uint8_t* bytes, int count, int stride, int reach, std::vector<uint8_t>& line) {
  line.assign(count + 2 * reach + 1, 0);
  for (int i = 0; i < count; ++i) line[i + reach] = bytes[i * stride];
  const int window = 2 * reach + 1;
  int sum = 0;
  for (int i = 0; i < window; ++i) sum += line[i];
  for (int i = 0; i < count; ++i) {
    bytes[i * stride] = static_cast<uint8_t>((sum + reach) / window);
    sum += line[i + window] - line[i];
  }
}

void soften(cairo_surface_t* mask, double blur) {
  // Three box blurs look almost like a Gaussian blur.
  constexpr int rounds = 3;
  const int reach = static_cast<int>(std::lround(blur / rounds));
  const int width = cairo_image_surface_get_width(mask);
  const int height = cairo_image_surface_get_height(mask);
  const int stride = cairo_image_surface_get_stride(mask);
  cairo_surface_flush(mask);
  uint8_t* bytes = cairo_image_surface_get_data(mask);
  std::vector<uint8_t> line;
  for (int round = 0; round < rounds; ++round) {
    for (int y = 0; y < height; ++y) average(bytes + y * stride, width, 1, reach, line);
    for (int x = 0; x < width; ++x) average(bytes + x, height, stride, reach, line);
  }
  cairo_surface_mark_dirty(mask);
}

}  // namespace

void paintSilhouette(cairo_t* cairo, const std::function<void(cairo_t*)>& drawing, Color color, double blur,
                     double drop) {
  double left, top, right, bottom;
  cairo_clip_extents(cairo, &left, &top, &right, &bottom);
  // Something outside the visible area can still cast a shadow into it, so the mask is larger than that area.
  const double margin = std::ceil(blur + std::abs(drop));
  const double x = std::floor(left) - margin, y = std::floor(top) - margin;
  const std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> mask(
      cairo_image_surface_create(CAIRO_FORMAT_A8, static_cast<int>(std::ceil(right + margin - x)),
                                 static_cast<int>(std::ceil(bottom + margin - y))),
      cairo_surface_destroy);
  const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> caster(cairo_create(mask.get()), cairo_destroy);
  cairo_translate(caster.get(), -x, -y);
  drawing(caster.get());
  if (blur > 0) soften(mask.get(), blur);
  cairo_set_source_rgba(cairo, color.red, color.green, color.blue, color.alpha);
  cairo_mask_surface(cairo, mask.get(), x, y + drop);
}
