#pragma once

#include <string>
#include <utility>

#include "src/ui/UIBase.h"

/// Asks a new player for his nickname, which he types on the Java side. It stays until he has one; after that he may
/// keep it.
class PopupCreateNickname : public UIBase {
 public:
  explicit PopupCreateNickname(bool isFirst);

  /// Why the name can't be used.
  enum Alert { none, isTaken, isUnfit };
  void alertText(int alert);

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  void askForName();
  void forgetWarning();
  void showName();
  void onBuyYes();
  void onClose();
  void leave();

  const std::string before_;  // the name that he has; empty the first time
  Ptr<Label> name_, warning_;
  bool isConfirmed_ = false;
  std::pair<int, std::string> typed_;  // for which question, and what
};
