#pragma once

#include <string>

#include "engine/Ref.h"

class Node;

/// The game's numbered one-button messages. Anybody pushes a kind; several lie on one another.
class PopupManager {
 public:
  static PopupManager* sharedManager();

  void pushPopupOneButton(int kind, const std::string& text = "");
  /// Closes the one on top.
  void popPopup();
  void removeAllPopupWindow();

  Node* getCurrentPopupLayer() const;
  /// -1 when nothing is there, or a whole panel.
  int getCurrentPopupKind() const;
  /// Whether the message in front takes touches although the game is busy.
  bool isEnableTouch() const;
  bool isShowBackgroundSalePopop() const;
};
