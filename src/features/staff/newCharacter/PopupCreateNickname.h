#pragma once

#include <string>
#include <utility>

#include "src/ui/UIBase.h"

/// Asks the player for a nickname, which is typed into a text field of the device. A new player has to enter one.
/// Later the pop-up can also be closed without a change.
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
  void onBuyYes();
  void onClose();
  void closePopup();

  const std::string previousName_;  // the name until now; empty for a new player
  Ptr<Label> nameLabel_, warningLabel_;
  bool isConfirmed_ = false;
  /// What the text field contained in the last frame, and its textEntry::questionNumber(), which changes whenever the
  /// field opens or closes.
  std::pair<int, std::string> lastEntry_;
};
