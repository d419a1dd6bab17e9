#include "content/draw/Canvas.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <numbers>
#include <stdexcept>

#include "content/draw/Emblem.h"
#include "content/draw/Line.h"
#include "content/draw/Silhouette.h"

namespace {

void setColor(cairo_t* cairo, Color color) {
  cairo_set_source_rgba(cairo, color.red, color.green, color.blue, color.alpha);
}

void setColors(cairo_t* cairo, const std::vector<Color>& colors, bool across) {
  double left, top, right, bottom;
  cairo_path_extents(cairo, &left, &top, &right, &bottom);
  cairo_pattern_t* pattern =
      across ? cairo_pattern_create_linear(left, 0, right, 0) : cairo_pattern_create_linear(0, top, 0, bottom);
  const double steps = std::max<double>(colors.size() - 1, 1);
  for (size_t i = 0; i < colors.size(); ++i) {
    const Color& color = colors[i];
    cairo_pattern_add_color_stop_rgba(pattern, i / steps, color.red, color.green, color.blue, color.alpha);
  }
  cairo_set_source(cairo, pattern);
  cairo_pattern_destroy(pattern);
}

void strokeEdge(cairo_t* cairo, double width) {
  cairo_set_line_join(cairo, CAIRO_LINE_JOIN_ROUND);
  cairo_set_line_cap(cairo, CAIRO_LINE_CAP_ROUND);
  cairo_set_line_width(cairo, 2 * width);
  cairo_stroke_preserve(cairo);
}

/// Makes the icon thicker on all sides: draws it several times, each time shifted by `by` in another direction. An
/// emoji has no path that could be stroked instead.
void showSwollen(cairo_t* cairo, const std::function<void(cairo_t*)>& icon, double by) {
  constexpr int directions = 32;
  for (int i = 0; i < directions; ++i) {
    const double angle = 2 * std::numbers::pi * i / directions;
    cairo_save(cairo);
    cairo_translate(cairo, by * std::cos(angle), by * std::sin(angle));
    icon(cairo);
    cairo_restore(cairo);
  }
}

}  // namespace

Canvas::Canvas(int width, int height)
    : surface_(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height), cairo_surface_destroy),
      cairo_(cairo_create(surface_.get()), cairo_destroy) {}

void Canvas::draw(const Shape& shape, const Style& style) {
  cairo_t* cairo = cairo_.get();
  const auto outline = [&](cairo_t* cairo) {
    cairo_new_path(cairo);
    shape(cairo);
    if (style.edge.width > 0) strokeEdge(cairo, style.edge.width);
  };
  if (style.shadow.falls()) {
    const auto caster = [&](cairo_t* cairo) {
      outline(cairo);
      cairo_fill(cairo);
    };
    paintSilhouette(cairo, caster, style.shadow.color, style.shadow.blur, style.shadow.drop);
  }
  setColor(cairo, style.edge.color);
  outline(cairo);
  if (!style.fill.empty()) {
    setColors(cairo, style.fill, style.across);
    cairo_fill(cairo);
  }
  if (style.gloss > 0) shine(shape, style.gloss);
}

void Canvas::icon(const std::string& emoji, Point centre, double size, const IconStyle& style) {
  // An emoji of this font is 128 pixels high if the font size is 109.
  const std::string font = "Noto Color Emoji " + std::to_string(size * 109 / 128) + "px";
  constexpr int side = 128, sharpness = 2;
  const Emblem::Drawing* emblem = Emblem::find(emoji);
  Canvas own(emblem ? side * sharpness : 1, emblem ? side * sharpness : 1);
  if (emblem) own.placed({0, 0}, sharpness, [&] { (*emblem)(own); });
  const auto icon = [&](cairo_t* cairo) {
    cairo_save(cairo);
    cairo_translate(cairo, centre.x, centre.y);
    cairo_rotate(cairo, style.degrees * std::numbers::pi / 180);
    if (emblem) {
      cairo_scale(cairo, size / side / sharpness, size / side / sharpness);
      cairo_set_source_surface(cairo, own.surface_.get(), -side * sharpness / 2, -side * sharpness / 2);
      cairo_paint(cairo);
    } else {
      Line(cairo, emoji, font).show({0, 0});
    }
    cairo_restore(cairo);
  };
  // Large emojis of the font get the dark outline that our own drawings have.
  const double line = emblem || size < 30 ? 0 : std::min(2.4, size * 0.028);
  const auto swollen = [&](cairo_t* cairo) { showSwollen(cairo, icon, style.edge.width + line); };
  const auto outlined = [&](cairo_t* cairo) { showSwollen(cairo, icon, line); };
  const Shadow& shadow = style.shadow;
  if (shadow.falls()) paintSilhouette(cairo_.get(), swollen, shadow.color, shadow.blur, shadow.drop);
  if (style.edge.width > 0) paintSilhouette(cairo_.get(), swollen, style.edge.color);
  if (line > 0) paintSilhouette(cairo_.get(), outlined, palette::umber);
  icon(cairo_.get());
}

void Canvas::inside(const Shape& shape, const std::function<void()>& drawing) {
  cairo_save(cairo_.get());
  cairo_new_path(cairo_.get());
  shape(cairo_.get());
  cairo_clip(cairo_.get());
  drawing();
  cairo_restore(cairo_.get());
}

void Canvas::placed(Point origin, double scale, const std::function<void()>& drawing) {
  cairo_save(cairo_.get());
  cairo_translate(cairo_.get(), origin.x, origin.y);
  cairo_scale(cairo_.get(), scale, scale);
  drawing();
  cairo_restore(cairo_.get());
}

void Canvas::tilted(Point origin, Point right, Point down, const std::function<void()>& drawing) {
  const cairo_matrix_t matrix{right.x, right.y, down.x, down.y, origin.x, origin.y};
  cairo_save(cairo_.get());
  cairo_transform(cairo_.get(), &matrix);
  drawing();
  cairo_restore(cairo_.get());
}

void Canvas::harden() {
  constexpr int seen = 80;
  cairo_surface_flush(surface_.get());
  unsigned char* pixels = cairo_image_surface_get_data(surface_.get());
  const int bytes = cairo_image_surface_get_height(surface_.get()) * cairo_image_surface_get_stride(surface_.get());
  for (int i = 0; i < bytes; i += 4) {
    uint32_t pixel;
    std::memcpy(&pixel, pixels + i, 4);
    const uint32_t alpha = pixel >> 24;
    uint32_t hard = alpha < seen ? 0 : 0xff000000;
    for (const int shift : {0, 8, 16})
      if (hard) hard |= std::min((pixel >> shift & 255) * 255 / alpha, 255u) << shift;
    std::memcpy(pixels + i, &hard, 4);
  }
  cairo_surface_mark_dirty(surface_.get());
}

Box Canvas::drawn() const {
  cairo_surface_flush(surface_.get());
  const unsigned char* pixels = cairo_image_surface_get_data(surface_.get());
  const int width = cairo_image_surface_get_width(surface_.get());
  const int height = cairo_image_surface_get_height(surface_.get());
  int left = width, right = -1, top = height, bottom = -1;
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      uint32_t pixel;
      std::memcpy(&pixel, pixels + y * cairo_image_surface_get_stride(surface_.get()) + 4 * x, 4);
      if (pixel >> 24 == 0) continue;
      left = std::min(left, x);
      right = std::max(right, x);
      top = std::min(top, y);
      bottom = std::max(bottom, y);
    }
  return {double(left), double(top), std::max(right - left + 1.0, 0.0), std::max(bottom - top + 1.0, 0.0)};
}

void Canvas::savePng(const std::string& path) const {
  const cairo_status_t status = cairo_surface_write_to_png(surface_.get(), path.c_str());
  if (status != CAIRO_STATUS_SUCCESS) throw std::runtime_error(path + ": " + cairo_status_to_string(status));
}

/// Brightens the upper rim of the shape: the part that the shape no longer covers when it is moved down by `depth`.
void Canvas::shine(const Shape& shape, double depth) {
  inside(shape, [&] {
    cairo_push_group(cairo_.get());
    setColor(cairo_.get(), palette::white);
    cairo_paint(cairo_.get());
    cairo_translate(cairo_.get(), 0, depth);
    shape(cairo_.get());
    cairo_set_operator(cairo_.get(), CAIRO_OPERATOR_DEST_OUT);
    cairo_fill(cairo_.get());
    cairo_pop_group_to_source(cairo_.get());
    cairo_paint_with_alpha(cairo_.get(), 0.5);
  });
}
