#pragma once

#include <cairo.h>

#include <functional>

#include "content/draw/Colors.h"

/// Paints the outline of whatever `drawing` draws in one colour, softened by `blur` and moved down by `drop`
/// pixels.
void paintSilhouette(cairo_t* cairo, const std::function<void(cairo_t*)>& drawing, Color color, double blur = 0,
                     double drop = 0);
