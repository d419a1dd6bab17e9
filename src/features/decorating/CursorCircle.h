#pragma once

#include <vector>

#include "engine/Callback.h"
#include "engine/Sprite.h"

class UIArrowAni;
class cUIButton;

/// The ring around what the player holds while he furnishes his shop, with a button for each thing that he can do
/// with it. It follows the map, but never leaves the window. Only a finger that comes down inside it, or as near to
/// the piece, carries that.
class CursorCircle : public Node {
 public:
  /// What its buttons do. One without anything to do isn't there.
  struct Actions {
    Callback<> cancel, place, turn = {}, keep = {}, placeAll = {};
  };

  explicit CursorCircle(const Actions& what);
  void onEnter() override;

  bool isTouchBeganInCircle(Point point) const;
  // Greyed out while they would do nothing
  void enableBtnDone(bool isEnabled) { enable(&Actions::place, isEnabled); }
  void enableBtnAll(bool isEnabled) { enable(&Actions::placeAll, isEnabled); }

 private:
  struct Button;
  void enable(Callback<> Actions::*what, bool isEnabled);
  void addButton(const Button& button);
  void setCursorPosition();
  void showWay();
  void loopCheckTouched();

  const Actions actions_;
  Ptr<UIArrowAni> arrow_;
  Point held_;  // in the window, or beside it
  std::vector<Ptr<cUIButton>> buttons_;
  std::vector<const Button*> rows_;
};
