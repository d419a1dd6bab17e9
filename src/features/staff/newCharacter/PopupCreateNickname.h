#pragma once

#include "src/ui/UIBase.h"

/// Asks a new player for his nickname, which he types on the Java side. It stays until he has one.
class PopupCreateNickname : public UIBase {
 public:
  PopupCreateNickname();

  /// Shows (1) or hides (0) the warning that the name can't be used.
  void alertText(int shown);

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  void askForName();
  void showName();
  void onBuyYes();
  void onClose();

  Ptr<Label> name_, warning_;
  bool isConfirmed_ = false;
};
