#pragma once

#include <functional>
#include <string>
#include <vector>

#include "content/draw/Canvas.h"

/// A picture file and the function that draws it. The size is in pixels; the game shows two pixels per point.
struct Picture {
  std::string file;
  int width;
  int height;
  std::function<void(Canvas&)> draw;
  std::string frameList = {};  // the text of the ".plist" file that belongs to a Sheet
};

/// The layout of a picture that contains the frames of an animation. All frames have the same size, and each row has
/// `columns` of them.
struct Film {
  int columns, frames;
  int width, height;
};

/// Creates a picture of several frames. `draw` is called for each of them, with (0, 0) at the frame's top left
/// corner.
Picture film(const std::string& file, const Film& film, const std::function<void(Canvas&, int frame)>& draw);

/// Where the file goes: into the application package, to the resource server, or to the photos of players.
enum class Home { package, server, players };

/// The pictures in one folder. To have them drawn, define a Pictures object outside of any function:
///
///   void lamp(Canvas& canvas) { canvas.icon("💡", {32, 32}, 48); }
///
///   const Pictures lamps("UI_Resources", {{"lamp-hd.png", 64, 64, lamp}});
class Pictures {
 public:
  Pictures(const std::string& folder, std::vector<Picture> pictures, Home home = Home::package);

  /// Returns all pictures. Their file names are paths that begin with "package/", "server/" or "players/".
  static const std::vector<Picture>& all();
};
