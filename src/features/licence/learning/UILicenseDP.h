#pragma once

#include <array>

#include "src/data/Price.h"
#include "src/data/tables/Licences.h"
#include "src/ui/lists/cUIScrollitem.h"

Price priceToLearn(const LicenseData& licence);

/// A card of the licence screen. It shows a licence with its price, its level, what it earns and which materials its
/// next level needs. Its button calls the function that the screen has set with setCommand().
class UILicenseDP : public cUIScrollitem {
 public:
  static constexpr float width = 124;
  enum LICESNE_DP_STATE { locked, learnable, canLevelUp, atMaxLevel };

  explicit UILicenseDP(const LicenseData& licence);

  const LicenseData& licence() const { return licence_; }
  LICESNE_DP_STATE state() const { return state_; }
  /// The price for learning the licence, or for its next level if the player has it.
  Price price() const;

  float getItemWidth() const override { return width; }
  void loadSprite() override;
  /// Shows the name of the material under the finger.
  bool touchBeganWithLocation(Point point) override;
  /// Hides the name of the material.
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool isElementShown(const std::string& element) const;
  void runCommand() { onCallFn(); }
  void addPrice();
  void addLevel();
  void addEarnings();
  void addMaterials();
  /// Shows the name of a material, and how many of it the player has.
  void showBubble(size_t materialIndex);

  const LicenseData& licence_;
  const LICESNE_DP_STATE state_;
  const bool hasAllMaterials_;
  Ptr<Sprite> levelGauge_;
  std::array<Ptr<Sprite>, 3> materialSlots_;
  Ptr<Sprite> bubble_;
};
