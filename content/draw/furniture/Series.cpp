#include "content/draw/furniture/Series.h"

Shape form::of(const char* form, double width, double height) {
  return shapes::tilted(shapes::path(form), {0, 0}, {width / 2, 0}, {0, height});
}

void carpet(const ShopProperties& room, const Series& series, double radius) {
  if (series.crest == ornament::none) return;
  room.disc(0, 0, 0, radius, {.fill = {series.trim.top, series.trim.left}, .edge = {1.3, palette::plum}});
  room.disc(0, 0, 0, radius - 3,
            {.fill = {series.cloth.top, series.cloth.left}, .edge = {0.6, palette::plum.faded(0.6)}});
}

void border(const ShopProperties& room, const Series& series, Side side, Point at, int count, double gap,
            double scale) {
  room.on(side, at, [&] {
    for (int i = 0; i < count; ++i) room.ornament(series.motif, {(i - (count - 1) / 2.0) * gap, 0}, scale);
  });
}

void mirror(const ShopProperties& room, const Series& series, Side side, Point at, double width, double height) {
  using namespace palette;
  constexpr double frame = 4;
  room.board(side, at, form::of(series.form, width, height), 3, series.trim);
  const Shape glass = ShopProperties::upright(side, {at.x, at.y - frame},
                                              form::of(series.form, width - 2 * frame, height - 2 * frame));
  room.canvas.draw(glass, {.fill = {ice, sky}, .edge = {0.8, plum.faded(0.7)}});
  room.canvas.inside(glass, [&] {
    for (const auto& [x, thick] : {std::pair{-6.0, 5.0}, {3.0, 2.5}})
      room.canvas.draw(shapes::polygon({{at.x + x - 8, at.y},
                                        {at.x + x - 8 + thick, at.y},
                                        {at.x + x + 12 + thick, at.y - height},
                                        {at.x + x + 12, at.y - height}}),
                       {.fill = {white.faded(0.55)}});
  });
  room.ornament(series.crest, side, {at.x, at.y - height}, 0.95);
}
