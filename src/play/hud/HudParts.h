#pragma once

#include <array>

#include "engine/Node.h"

/// Whether something of the HUD covers the shop: its main menu or the friend list.
bool isHudMenuOpen();
/// Whether the player can tap things in the friend's shop, because neither a screen nor the friend list covers it.
bool isFriendShopUncovered();

/// The groups of widgets in the HUD. Each group is a node and has a rule for when it is visible. The rules depend on
/// what is in front, what is open in the HUD, and how far the player has come. They are checked in each frame, so no
/// other code needs to show or hide a group.
class HudParts : public Node {
 public:
  enum Part {
    temporaryButtons,     // buttons for something temporary, at the right side
    specialClerksButton,  // opens the list of special clerks
    noticeButton,
    eventButton,
    guestBookNews,
    friendNews,
    menuButtons,
    mysteryButton,
    firstPurchaseButton,
    topPanels,  // at the top of the screen (TopPanels.h)
    topBar,     // the top bar: money, level and everything else that the player has
    count
  };

  HudParts();

  /// The node of a group. Add widgets there, with positions in window coordinates.
  Node& operator[](Part part) const { return *parts_[part]; }

  /// Shows and hides the groups by their rules. Call this once a frame.
  void update();
  /// Whether the player's own shop is in front, and no menu and no friend list is open.
  bool isShopUncovered() const { return isShopUncovered_; }
  bool isOwnShopShown() const { return isOwnShop_; }
  /// Lets the groups slide in from outside the screen.
  void slideIn(float seconds);

 private:
  std::array<Ptr<Node>, count> parts_;
  int stateWithHudRule_ = 0;  // the last state in front that has a rule for the HUD
  bool isOwnShop_ = false;
  bool isShopUncovered_ = false;
};
