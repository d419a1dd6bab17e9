#pragma once

#include <array>
#include <vector>

#include "engine/Scene.h"
#include "src/data/cFriendManager.h"

class CPannelFriendListDP;
class Sprite;
class cUIButtonAction;

/// The buttons over a friend's shop: an order, a letter, the way home, and a strip of friends to visit next. The play
/// scene adds it once, shows it for each shop that is visited, and passes it the taps that nobody else took.
class CPannelFriendShop : public Layer {
 public:
  static constexpr int popupState = 47;

  CPannelFriendShop();

  void showFriendShop();
  void BackToGamePlay();
  /// Whether the tap was meant for the strip.
  bool touchEnded(Point point);

  // The strip of friends, five to a page
  static constexpr int friendsOnPage = 5;
  void showFriendList();
  void BackToFriendList();
  bool isStripOpen() const { return strip_ != nullptr; }
  int page() const { return page_; }
  /// Always one more than there are full pages.
  int pageCount() const { return static_cast<int>(friends_.size()) / friendsOnPage + 1; }

 private:
  enum Button { order, letter, home, friends, buttonCount };

  void loopCheckTouched();
  void touchOrder();
  void touchLetter();
  void touchHome();
  void onBtnFriend();
  void showButtons(bool visible);
  void showPage(int page);
  void visit(const Friend& person);
  void load(int64_t memberNo, const std::string& userId);

  std::array<Ptr<cUIButtonAction>, buttonCount> buttons_;
  Ptr<Node> strip_;
  Ptr<cUIButtonAction> addFriend_;
  Ptr<Sprite> left_;
  Ptr<Sprite> right_;
  Ptr<Node> pageNode_;  // what changes with the page
  std::vector<Ptr<CPannelFriendListDP>> boxes_;
  cFriendManager::List friends_;
  int page_ = 0;
};
