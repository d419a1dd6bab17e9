#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// A pop-up for writing an entry into a guest book. The player types into the device's own text field. In some books,
/// the player can make the entry secret, so that other visitors can't read it.
class QDPopupGuestBookEdit : public UIBase {
 public:
  static constexpr int screenState = inFront::guestBookEntry;

  /// `ownerId` is the owner's user id.
  static void open(int ownerId);
  /// Called with the text from the device's text field. Sends it to the server.
  void sendEntry(const std::string& text);

  void onEnter() override;
  void onExit() override;
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit QDPopupGuestBookEdit(int ownerId);

  bool allowsSecretEntries() const;
  void moveLeftIfNoCheckBox(Node* button) const;
  void onBtnSend();
  void onBtnCancel();
  void onBtnSecret();

  const int ownerId_;
  Ptr<Sprite> secretCheckMark_;
  Ptr<Label> hint_;
};
