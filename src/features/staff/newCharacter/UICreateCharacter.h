#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// The screen where new players choose whether their character is a woman or a man. Then they enter a nickname and
/// choose clothes in the dressing shop.
class UICreateCharacter : public UIBase {
 public:
  static constexpr int screenState = inFront::newCharacter;

  static UICreateCharacter* create() { return new UICreateCharacter; }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  UICreateCharacter();
  void addDoll(int sex, Node& button);
  void chooseWoman();
  void chooseMan();
  void choose(int sex);
};
