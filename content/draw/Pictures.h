#pragma once

#include <functional>
#include <string>
#include <vector>

#include "content/draw/Canvas.h"

/// Its size is in pixels, of which the game puts two on a point.
struct Picture {
  std::string file;
  int width;
  int height;
  std::function<void(Canvas&)> draw;
  std::string frameList = {};  // for a sheet of many: what its ".plist" says
};

/// So many frames of one size, in rows of `columns`.
struct Film {
  int columns, frames;
  int width, height;
};

/// `draw` counts from the frame's own corner.
Picture film(const std::string& file, const Film& film, const std::function<void(Canvas&, int frame)>& draw);

/// Where the game finds a picture: in its package, on the resource server, from which it fetches it, or with the
/// photos that players have of themselves.
enum class Home { package, server, players };

/// Pictures of one folder of the resources. To define it, outside any function, is enough to have them made:
///
///   void lamp(Canvas& canvas) { canvas.icon("💡", {32, 32}, 48); }
///
///   const Pictures lamps("UI_Resources", {{"lamp-hd.png", 64, 64, lamp}});
class Pictures {
 public:
  Pictures(const std::string& folder, std::vector<Picture> pictures, Home home = Home::package);

  /// Their files are paths within "package", "server" or "players".
  static const std::vector<Picture>& all();
};
