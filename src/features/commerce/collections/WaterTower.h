#pragma once

#include <string>
#include <vector>

#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/SpriteNumberFont.h"

/// So much has been gathered: the water of a glass tower rises to it, and what was gathered floats therein.
class WaterTower : public Node {
 public:
  /// `floating` is the picture of one of them, on the resource server.
  WaterTower(const std::string& caption, const std::string& floating);

  /// The water rises, or sinks, from where it stands.
  void setCount(int count);

 private:
  class Flow;
  void addWater(const std::string& floating);
  void showLevel(double level);

  double level_ = 0;
  Ptr<Sprite> water_, waves_, stardust_;
  std::vector<Ptr<Node>> floating_;  // one for each hundred, the lowest first
  Ptr<SpriteNumberFont> number_;
};
