#pragma once

#include <vector>

#include "engine/Callback.h"
#include "engine/Sprite.h"

class UIArrowAni;
class cUIButton;

/// The ring around the piece that the player is holding while furnishing the shop. It has a button for each possible
/// action. The ring follows the map, but never leaves the window. The player moves the piece by dragging from inside
/// the ring. If the ring can't be where the piece is, dragging from near the piece works, too.
class CursorCircle : public Node {
 public:
  /// A button without a callback isn't shown.
  struct Callbacks {
    Callback<> cancel, place, turn = {}, putInStorage = {}, placeAll = {};
  };

  explicit CursorCircle(const Callbacks& callbacks);
  void onEnter() override;

  bool isTouchBeganInCircle(Point point) const;
  /// Colours the button that places the piece, or greys it if the piece may not stay there. The grey button can still
  /// be tapped: a message may then say what is wrong.
  void enableBtnDone(bool isEnabled) { setButtonEnabled(&Callbacks::place, isEnabled); }
  /// Like enableBtnDone(), for the button that covers the whole shop with a floor or wallpaper.
  void enablePlaceAllButton(bool isEnabled) { setButtonEnabled(&Callbacks::placeAll, isEnabled); }

 private:
  struct ButtonRow;
  void setButtonEnabled(Callback<> Callbacks::*callback, bool isEnabled);
  void addButton(const ButtonRow& button);
  void setCursorPosition();
  void updateArrowOverPlaceButton();
  void loopCheckTouched();

  const Callbacks callbacks_;
  Ptr<UIArrowAni> arrow_;
  Point piecePosition_;  // position of the piece in window coordinates; it may be outside the window
  std::vector<Ptr<cUIButton>> buttons_;
  std::vector<const ButtonRow*> buttonRows_;
};
