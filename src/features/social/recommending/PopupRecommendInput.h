#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// A pop-up where the player enters the name of the person who has recommended the game. Both get cash.
class PopupRecommendInput : public UIBase {
 public:
  static constexpr int screenState = inFront::recommender;

  PopupRecommendInput();

  void onEnter() override;
  void onExit() override;
  void BackToGamePlay() override { onCancel(); }

  /// Call this when the server has accepted the typed name.
  void onFindFriend();
  /// Call this when the server has refused the typed name.
  void onNotFindFriend();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// Opens the device's text field for the name.
  void askForName();
  void updateTypedName();
  void onOK();
  void sendName();
  void onCancel();
  void closeAndStopAsking();

  Ptr<Label> nameLabel_;
  Ptr<Label> errorLabel_;
};
