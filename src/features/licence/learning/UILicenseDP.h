#pragma once

#include <array>

#include "src/data/Price.h"
#include "src/data/tables/Licences.h"
#include "src/ui/lists/cUIScrollitem.h"

class cZupSprite;

Price priceToLearn(const LicenseData& licence);

/// A licence in the list of the licence screen: what it costs and earns, how far the player is with it, and what the
/// next step takes. Its button tells the screen.
class UILicenseDP : public cUIScrollitem {
 public:
  static constexpr float width = 124;
  enum LICESNE_DP_STATE { locked, learnable, raisable, finished };

  explicit UILicenseDP(const LicenseData& licence);

  const LicenseData& licence() const { return licence_; }
  LICESNE_DP_STATE state() const { return state_; }
  /// Of learning it, or of its next level.
  Price price() const;

  float getItemWidth() const override { return width; }
  void loadSprite() override;
  /// A finger on a material shows what it is, for as long as it rests there.
  bool touchBeganWithLocation(Point point) override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool shows(const std::string& element) const;
  void act() { onCallFn(); }
  void addPrice();
  void addLevel();
  void addGains();
  void addMaterials();
  void showBubble(size_t material);

  const LicenseData& licence_;
  const LICESNE_DP_STATE state_;
  const bool isReady_;  // with all materials of the next level
  Ptr<Sprite> gauge_;
  std::array<Ptr<Sprite>, 3> materials_;
  Ptr<Sprite> bubble_;
};
