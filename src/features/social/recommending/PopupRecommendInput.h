#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// Asks who recommended the game. Both get cash for it.
class PopupRecommendInput : public UIBase {
 public:
  static constexpr int sceneTag = inFront::recommender;

  PopupRecommendInput();

  void onEnter() override;
  void onExit() override;
  void BackToGamePlay() override { onCancel(); }

  /// The server has replied: the first is called if it knows the name, the second if it doesn't.
  void onFindFriend();
  void onNotFindFriend();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void askForName();
  void showName();
  void onOK();
  void sendName();
  void onCancel();
  void closeForGood();

  Ptr<Label> name_;
  Ptr<Label> error_;
};
