#pragma once

#include <cairo.h>

#include <functional>

#include "content/draw/Colors.h"

/// Calls `drawing` and paints its silhouette in one colour, blurred by `blur` pixels and moved down by `drop` pixels.
void paintSilhouette(cairo_t* cairo, const std::function<void(cairo_t*)>& drawing, Color color, double blur = 0,
                     double drop = 0);
