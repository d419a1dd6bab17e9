#include "content/draw/Silhouette.h"

#include <cmath>
#include <cstdint>
#include <memory>
#include <vector>

namespace {

/// Gives each of `count` bytes, `stride` apart, the mean of those up to `reach` away.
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
  // Three rounds of plain means come close to a bell curve.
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
  cairo_surface_t* target = cairo_get_target(cairo);
  // What lies outside the picture still casts its shadow into it.
  const int margin = static_cast<int>(std::ceil(blur + std::abs(drop)));
  const std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> mask(
      cairo_image_surface_create(CAIRO_FORMAT_A8, cairo_image_surface_get_width(target) + 2 * margin,
                                 cairo_image_surface_get_height(target) + 2 * margin),
      cairo_surface_destroy);
  const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> caster(cairo_create(mask.get()), cairo_destroy);
  cairo_translate(caster.get(), margin, margin);
  drawing(caster.get());
  if (blur > 0) soften(mask.get(), blur);
  cairo_set_source_rgba(cairo, color.red, color.green, color.blue, color.alpha);
  cairo_mask_surface(cairo, mask.get(), -margin, drop - margin);
}
