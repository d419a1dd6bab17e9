#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// The neighbours of a friend's shop: two cards with the friends who come before and after the shop's owner in the
/// friend list. A tap on a card leads to that friend's shop.
class UIFriendQuick : public UIBase {
 public:
  static constexpr int screenState = inFront::neighbours;
  static UIFriendQuick* create() { return new UIFriendQuick; }

  /// Call this when another friend's shop is shown. Updates the two cards. If the shop's owner isn't a friend, the
  /// cards stay as they are.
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
