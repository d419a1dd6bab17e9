#pragma once

#include <string>
#include <vector>

#include "engine/Node.h"
#include "src/ui/messages/Kinds.h"

class PopupOneButton;

/// The game's numbered one-button messages: anybody pushes a kind, several lie on one another, and the screen beneath
/// comes back with the last. What each number says is a row that its feature defines (MessageKind.h); a few numbers
/// open a whole panel instead (PanelKind).
class PopupManager {
 public:
  /// Those that others push or ask for.
  enum Kind {
    visitBonus = 0,
    networkLost = 18,
    networkTrouble = 19,
    playedElsewhere = 22,
    dailyBonus = 25,
    levelUp = 26,
    soldMeanwhile = 43,  // while the application was away
    newDressUpLevel = 44,
    orderSent = 46,
    tooFewButtons = 49,
    disconnected = 52,
    accountLeft = 55,
    sessionGone = 56,
    clothesSold = 59,
    eventNotice = 76,
    invitationReward = 77,
    goldenKey = 80,
    shopClosed = 86,
  };

  static PopupManager* sharedManager();

  /// `text` takes the place of what the message says.
  void pushPopupOneButton(int kind, const std::string& text = "");
  /// Closes the one on top.
  void popPopup();
  /// Closes this one, wherever it lies.
  void pop(Node* popup);
  void removeAllPopupWindow();

  Node* getCurrentPopupLayer() const;
  /// -1 when nothing is there, or a whole panel.
  int getCurrentPopupKind() const;
  /// The lowest of that kind; null without one.
  PopupOneButton* getOneButtonType(int kind) const;
  /// Whether the message in front takes touches although the game is busy.
  bool isEnableTouch() const;
  bool isShowBackgroundSalePopop() const;

 private:
  struct Entry {
    Ptr<Node> popup;
    int kind;
  };

  void forgetTheGone();
  const Entry* top() const;

  std::vector<Entry> stack_;
};

/// A panel that is pushed as a message is. It closes with PopupManager::pop().
struct PanelKind {
  int kind;
  /// Null when it can't be shown now.
  Node* (*create)();
};

using Panels = Kinds<PanelKind>;
