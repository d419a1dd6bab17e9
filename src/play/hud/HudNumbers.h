#pragma once

#include <array>
#include <cstdint>
#include <optional>

#include "src/play/hud/HudParts.h"
#include "src/ui/OutlinedLabel.h"

class UIMain;

/// The numbers and bars of the HUD. In each frame, update() compares them with the player's totals, and shows what
/// has changed. So no other code needs to update them.
class HudNumbers : public Ref {
 public:
  HudNumbers(const HudParts& parts, UIMain& widgets);

  void update();

 private:
  void showMoney();
  void showLevel();
  void showExperience();
  void showBeautyProducts();
  void showPopularity();

  const Ptr<UIMain> mainWidgets_;

  // The labels, and the values that they show now. A value is nullopt before it is shown for the first time
  std::array<Ptr<OutlinedLabel>, 3> money_;  // gold, cash, hearts
  std::array<std::optional<int64_t>, 3> moneyShown_;
  Ptr<OutlinedLabel> level_;
  std::optional<int> levelShown_;

  using Progress = std::array<int, 2>;  // how much the player has, and how much fills the bar
  Ptr<Label> experience_;
  std::optional<Progress> experienceShown_;
  Ptr<OutlinedLabel> beautyProducts_;
  std::optional<Progress> beautyProductsShown_;

  /// What the popularity depends on: the points of the furniture and of the clerks' clothes, and the player's level.
  struct Popularity {
    int64_t furniturePoints = 0, clothesPoints = 0;
    int level = 0;
    bool operator==(const Popularity&) const = default;
  };
  std::optional<Popularity> popularityShown_;
  Ptr<OutlinedLabel> popularity_, popularityPoints_;
  Ptr<Label> customersPerHour_;
  Ptr<Sprite> popularityBar_;
};
