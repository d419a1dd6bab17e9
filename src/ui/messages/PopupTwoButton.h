#pragma once

#include "engine/Scene.h"
#include "src/ui/cUIButton.h"
#include "src/ui/messages/Confirmation.h"

/// A yes or no with a price: furnishing the shop, paying for more room, buying wings. What each asks and does is a
/// row, or a function, of its feature (Confirmation.h).
class PopupTwoButton : public Layer {
 public:
  /// Shows it over the play scene.
  static PopupTwoButton* open(const Confirmation& kind);
  /// Null when there is no such kind.
  static PopupTwoButton* open(int kind);

  void onEnter() override;

 private:
  explicit PopupTwoButton(const Confirmation& kind);

  cUIButtonAction* addButton(const std::string& picture, const std::string& caption, Point at);
  Label* addLabel(const std::string& text, int fontSize, Color color, Point at, Point anchor = {0.5f, 0.5f});
  void addPiece();
  void loopCheckTouched();
  void close(const std::function<void()>& act);

  const Confirmation kind_;
  Ptr<Sprite> window_;
  Ptr<Sprite> icon_;
  Ptr<cUIButtonAction> ok_;
  Ptr<cUIButtonAction> no_;
};
