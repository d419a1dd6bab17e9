#pragma once

#include <array>
#include <cstdint>
#include <optional>

#include "src/play/hud/HudParts.h"
#include "src/ui/OutlinedLabel.h"

class UIMain;

/// The numbers and bars of the HUD. They compare themselves with the player's totals in each frame, and are updated
/// when something has changed. So no other code needs to update them.
class HudNumbers : public Ref {
 public:
  HudNumbers(const HudParts& parts, UIMain& main);

  /// Call this once a frame.
  void update();

 private:
  void showMoney();
  void showLevel();
  void showExperience();
  void showBeautyProducts();
  void showPopularity();

  const Ptr<UIMain> mainWidgets_;

  std::array<Ptr<OutlinedLabel>, 3> money_;  // gold, cash, hearts
  std::array<std::optional<int64_t>, 3> moneyShown_;
  Ptr<OutlinedLabel> level_;
  std::optional<int> levelShown_;

  using Progress = std::array<int, 2>;  // how much there is, and how much is possible
  Ptr<Label> experience_;
  std::optional<Progress> experienceShown_;
  Ptr<OutlinedLabel> products_;
  std::optional<Progress> productsShown_;

  struct Popularity {
    int64_t furniture = 0, clothes = 0;
    int level = 0;
    bool operator==(const Popularity&) const = default;
  };
  std::optional<Popularity> popularityShown_;
  Ptr<OutlinedLabel> popularity_, popularityPoints_;
  Ptr<Label> customersPerHour_;
  Ptr<Sprite> popularityBar_;
};
