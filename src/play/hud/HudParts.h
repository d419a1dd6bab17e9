#pragma once

#include <array>

#include "engine/Node.h"

/// Something of the HUD lies over the shop: its main menu, or the list of friends.
bool isHudOpen();
/// Neither a screen nor the list of friends lies over the friend's shop: its visitor can tap what belongs to it.
bool isFriendShopFree();

/// The groups of the HUD's widgets, each a node that is to be seen while its rule says so. Nobody shows or hides
/// them: they follow what is in front of the player, what he has open, and how far he has come.
class HudParts : public Node {
 public:
  enum Part {
    collections,
    sideButton,
    noticeButton,
    eventButton,
    guestBookNews,
    friendNews,
    menuButtons,
    mysteryButton,
    firstPurchase,
    panels,  // at the top, in turns
    money,   // and all else that the player has
    count
  };

  HudParts();

  /// Where a widget of that group goes, in points of the window.
  Node& operator[](Part part) const { return *parts_[part]; }

  /// Once a frame.
  void follow();
  /// Nothing lies over the player's own shop but its HUD, and nothing of that is open.
  bool isShopFree() const { return isFree_; }
  bool isOwnShopShown() const { return isOwnShop_; }
  /// They slide to their places from beyond the edge.
  void slideIn(float seconds);

 private:
  std::array<Ptr<Node>, count> parts_;
  int front_ = 0;  // of the screens that say what of the HUD is to be seen
  bool isOwnShop_ = false;
  bool isFree_ = false;
};
