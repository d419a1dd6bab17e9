#include "content/draw/Line.h"

#include <stdexcept>

namespace {

using Description = std::unique_ptr<PangoFontDescription, decltype(&pango_font_description_free)>;

void requireFamily(PangoContext* context, const PangoFontDescription* wanted) {
  const std::unique_ptr<PangoFont, decltype(&g_object_unref)> font(pango_context_load_font(context, wanted),
                                                                   g_object_unref);
  const Description found(pango_font_describe(font.get()), pango_font_description_free);
  const std::string family = pango_font_description_get_family(wanted);
  if (family != pango_font_description_get_family(found.get()))
    throw std::runtime_error("The font " + family + " is not installed.");
}

}  // namespace

Line::Line(cairo_t* cairo, const std::string& text, const std::string& font)
    : cairo_(cairo), layout_(pango_cairo_create_layout(cairo), g_object_unref) {
  const Description description(pango_font_description_from_string(font.c_str()), pango_font_description_free);
  requireFamily(pango_layout_get_context(layout_.get()), description.get());
  pango_layout_set_font_description(layout_.get(), description.get());
  pango_layout_set_text(layout_.get(), text.c_str(), -1);
}

void Line::addPath(Point centre) const {
  moveTo(centre);
  pango_cairo_layout_path(cairo_, layout_.get());
}

void Line::show(Point centre) const {
  moveTo(centre);
  pango_cairo_show_layout(cairo_, layout_.get());
}

void Line::moveTo(Point centre) const {
  PangoRectangle ink;
  pango_layout_get_extents(layout_.get(), &ink, nullptr);
  cairo_move_to(cairo_, centre.x - (ink.x + ink.width / 2.0) / PANGO_SCALE,
                centre.y - (ink.y + ink.height / 2.0) / PANGO_SCALE);
}
