#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// Shown in a friend's shop: the friends who come before and after the owner in the friend list. A tap leads to their
/// shops.
class UIFriendQuick : public UIBase {
 public:
  static constexpr int screenState = inFront::friendStrip;
  static UIFriendQuick* create() { return new UIFriendQuick; }

  /// Shows the friends before and after the owner of the current shop. If the owner isn't a friend, nothing changes.
  void showNeighbours();
  void onEnter() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  enum Side { left, right, sideCount };

  UIFriendQuick();
  void updateVisibility();

  std::array<Ptr<Sprite>, sideCount> arrows_;
  std::array<Ptr<Node>, sideCount> cards_;
};
