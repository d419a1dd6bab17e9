#pragma once

#include <string>
#include <vector>

#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/SpriteNumberFont.h"

/// A glass tank that shows how many things the player has collected. The water rises with their number, and pictures
/// of the things float in it.
class CollectionGauge : public Node {
 public:
  /// `iconFile` is the file with the picture of a collected thing, on the resource server.
  CollectionGauge(const std::string& caption, const std::string& iconFile);

  /// Lets the water rise or sink until it shows this number of things.
  void setCount(int count);

 private:
  class LevelChange;
  void addWater(const std::string& iconFile);
  void showLevel(double level);

  double level_ = 0;  // the number of things that the water shows at the moment
  Ptr<Sprite> water_, waves_, stardust_;
  std::vector<Ptr<Node>> floatingIcons_;  // one for each hundred collected things, the lowest first
  Ptr<SpriteNumberFont> countText_;
};
