#pragma once

#include "src/ui/UIBase.h"

class CPopupEffectSprite;
class GameScene;
class Typewriter;
struct XmlMessage;

/// A message laid out by a script, with one button. What each number shows and does is a row of the table in
/// PopupXmlOneButtonKinds.cpp:
///
///   PopupXmlOneButton::open(36, 5);                                  // 5 hearts are missing
///   PopupXmlOneButton::notice(45, "친구가", "추가되었습니다.");
class PopupXmlOneButton : public UIBase {
 public:
  /// What the numbers say depends on the kind: a quest's slot, what is missing, a reward's type, item and amount.
  struct Values {
    int value = 0;
    int item = 0;
    int amount = 0;
    int rewardType = 0;
  };

  /// Shows it over the play scene. Null when there is no such kind.
  static PopupXmlOneButton* open(int kind, const Values& values);
  static PopupXmlOneButton* open(int kind, int value = 0) { return open(kind, Values{.value = value}); }
  /// For the kinds whose text is the caller's.
  static PopupXmlOneButton* notice(int kind, const std::string& title, const std::string& message);

  void setLabelMainText(const std::string& title, const std::string& message);
  /// Closes the message that waits for a payment; any other stays.
  void removeBuyWaitPopup();
  /// The player has picked a photo; null when it can't be read, and the one before stays.
  void resetMyProfilePic(Texture* picture);

  // For the table
  const Values& values() const { return values_; }
  bool isPhotoChanged() const { return isPhotoChanged_; }
  void showGuide(Point eyes, Point mouth);
  void showGlow();
  using UIBase::addPicture;
  using UIBase::addText;
  using UIBase::overScript;
  /// Lines from there downwards, in the script's pixels.
  void addLines(const std::string& text, float step, Point pixels, Color color, int fontSize);
  void type(const std::string& text);
  /// OK appears once it is open.
  void openBox();
  /// Null for those without one.
  Sprite* showPhotoOf(int64_t memberNo, Point at);
  /// What was in a mystery box.
  void showPrize();
  void hideOk() { ok_->setVisible(false); }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupXmlOneButton(const XmlMessage& message, const Values& values);

  void onBtnOk();
  void onBtnLogOut();
  void onBtnOut();
  void onBtnEditPhoto();
  void showOk() { ok_->setVisible(true); }

  const XmlMessage& message_;
  const Values values_;
  Ptr<Label> titleLabel_;
  Ptr<Label> messageLabel_;
  Ptr<cUIButtonAction> ok_;
  Ptr<Sprite> photo_;
  Ptr<Typewriter> typewriter_;
  bool isPhotoChanged_ = false;
};
