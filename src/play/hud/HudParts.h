#pragma once

#include <array>

#include "engine/Node.h"

/// Whether the HUD's main menu or the friend list is open. Both cover a part of the shop.
bool isHudMenuOpen();
/// Whether the player can tap things in the friend's shop, because neither a screen nor the friend list covers it.
bool isFriendShopUncovered();

/// The parts of the HUD. Each part is a group of widgets, and has a rule that says when it is visible. The rules
/// depend on the screen in front, on open menus, and on the player's progress. They are checked in each frame, so no
/// other code needs to show or hide a part.
class HudParts : public Node {
 public:
  enum Part {
    temporaryButtons,     // at the right side, such as the button of a collection event
    specialClerksButton,  // opens the list of special clerks, who can be hired
    noticeButton,
    eventButton,          // opens the web page of an event
    guestBookNews,        // a bubble: the guest book has new entries
    friendNews,           // a bubble: somebody wants to be the player's friend
    menuButtons,          // open the main menu and the friend list
    mysteryButton,        // opens the shop for mystery boxes
    firstPurchaseButton,  // opens an offer for players who have never bought cash
    topPanels,            // at the top of the screen (TopPanels.h)
    topBar,               // the top bar: money, level and everything else that the player has
    count
  };

  HudParts();

  /// The node of a part. Add widgets there, with positions in window coordinates.
  Node& operator[](Part part) const { return *parts_[part]; }

  void update();
  /// Whether the player's own shop is in front, and no menu and no friend list is open.
  bool isShopUncovered() const { return isShopUncovered_; }
  /// Whether the player's own shop is shown with the HUD. Also true while a menu or the friend list is open.
  bool isOwnShopShown() const { return isOwnShopShown_; }
  void slideIn(float seconds);

 private:
  std::array<Ptr<Node>, count> parts_;
  /// The last screen in front (an inFront::State) that shows or hides the HUD. Some screens leave it as it was.
  int stateWithHudRule_ = 0;
  bool isOwnShopShown_ = false;
  bool isShopUncovered_ = false;
};
