#pragma once

#include <string>
#include <vector>

#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/SpriteNumberFont.h"

/// A glass tower that shows how much the player has collected. The water rises with the amount, and pictures of the
/// collected things float in it.
class WaterTower : public Node {
 public:
  /// `iconFile` is the file with the picture of a collected thing, on the resource server.
  WaterTower(const std::string& caption, const std::string& iconFile);

  /// Lets the water rise or sink from its current level.
  void setCount(int count);

 private:
  class Flow;
  void addWater(const std::string& iconFile);
  void showLevel(double level);

  double level_ = 0;
  Ptr<Sprite> water_, waves_, stardust_;
  std::vector<Ptr<Node>> floatingIcons_;  // one for each hundred collected things, the lowest first
  Ptr<SpriteNumberFont> number_;
};
