#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// Writes into a guest book. The device asks for the text itself, and hands it over when it is sent. Whoever owns the
/// book may be the only one to read it.
class QDPopupGuestBookEdit : public UIBase {
 public:
  static constexpr int sceneTag = inFront::guestBookEntry;

  /// By the owner's user id.
  static void open(int owner);
  /// What the device had in its field when the player sent it.
  void write(const std::string& text);

  void onEnter() override;
  void onExit() override;
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit QDPopupGuestBookEdit(int owner);

  bool maySecretly() const;
  void centre(Node* button) const;
  void onBtnSend();
  void onBtnCancel();
  void onBtnSecret();

  const int owner_;
  Ptr<Sprite> check_;
  Ptr<Label> hint_;
};
