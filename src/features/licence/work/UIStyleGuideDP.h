#pragma once

#include "src/ui/lists/cUIScrollitem.h"

struct LicenseData;

/// One of the five licences of the shop's style, beside the cards of the style book: bright when somebody works with
/// it, and with the way to it when the player has still to learn it.
class UIStyleGuideDP : public cUICmdTarget {
 public:
  static constexpr Point middle{44, 24};

  /// Without a licence it is a riddle.
  UIStyleGuideDP(const LicenseData* licence, bool isWorked);

  const LicenseData* licence() const { return licence_; }
  bool isMissing() const;
  bool isWorked() const { return isWorked_; }
  /// For a moment.
  void showBubble();
  /// Somebody works with it from now on.
  void light();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void addIcon();
  void addBubble();
  void hideBubble() { bubble_->setVisible(false); }

  const LicenseData* const licence_;
  bool isWorked_;
  Ptr<cUIButtonAction> box_;
  Ptr<Node> icon_;
  Ptr<Sprite> bubble_;
};
