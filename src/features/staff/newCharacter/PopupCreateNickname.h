#pragma once

#include <string>
#include <utility>

#include "src/ui/UIBase.h"

/// Asks the player for a nickname. A new player has to enter one. Later the player can also close the pop-up without
/// a change.
class PopupCreateNickname : public UIBase {
 public:
  explicit PopupCreateNickname(bool isNewPlayer);

  /// Why the name can't be used.
  enum Alert { none, isTaken, isInvalid };
  /// Shows a warning. `alert` is an Alert; with `none`, the warning disappears.
  void alertText(int alert);

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  void askForName();
  void clearOldWarning();
  void updateTypedName();
  void onBuyYes();  // the player has tapped OK
  void onClose();
  void closePopup();

  const std::string previousName_;  // empty for a new player
  Ptr<Label> nameLabel_, warningLabel_;
  bool wasOkTapped_ = false;
  /// The text field's number and its text, both from the last frame. The engine calls a text field a question. Its
  /// number, textEntry::questionNumber(), changes whenever a text field opens or closes.
  std::pair<int, std::string> lastEntry_;
};
