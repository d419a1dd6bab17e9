#pragma once

#include <pango/pangocairo.h>

#include <memory>
#include <string>

#include "content/draw/Shapes.h"

/// One line of text, laid out for a cairo context.
class Line {
 public:
  /// Throws an exception if the font isn't installed. Otherwise another font would be used, and nobody would notice.
  Line(cairo_t* cairo, const std::string& text, const std::string& font);

  void addPath(Point centre) const;
  void show(Point centre) const;

 private:
  void moveTo(Point centre) const;

  cairo_t* cairo_;
  std::unique_ptr<PangoLayout, decltype(&g_object_unref)> layout_;
};
