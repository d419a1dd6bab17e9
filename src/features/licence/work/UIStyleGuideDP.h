#pragma once

#include "src/ui/lists/cUIScrollitem.h"

struct LicenseData;

/// One of the five licences of the shop's style, next to the cards of the style book. It is bright if a clerk works
/// with it. If the player doesn't have the licence, a ribbon says how to get it.
class UIStyleGuideDP : public cUICmdTarget {
 public:
  static constexpr Point iconPosition{44, 24};

  /// If `licence` is null, a question mark is shown. `isInUse` says whether a clerk works with the licence.
  UIStyleGuideDP(const LicenseData* licence, bool isInUse);

  const LicenseData* licence() const { return licence_; }
  /// Whether the player doesn't have the licence. False if a question mark is shown.
  bool isLicenceMissing() const;
  bool isInUse() const { return isInUse_; }
  /// Shows a bubble with the licence's name for two seconds.
  void showBubble();
  /// Makes the licence bright. Call this when a clerk has been given work with it.
  void lightUp();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void addIcon();
  void addBubble();
  void hideBubble() { bubble_->setVisible(false); }

  const LicenseData* const licence_;
  bool isInUse_;
  Ptr<cUIButtonAction> box_;
  Ptr<Node> icon_;
  Ptr<Sprite> bubble_;
};
